import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type ProgramProgress, programProgressQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { FinishedProgram } from './FinishedProgram';

type Props = NativeStackScreenProps<TrainRoutes, 'ProgramCompletion'>;

/** What a finished programme came to, and what could follow it. */
export function ProgramCompletionScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { programId } = route.params;
  const { data: progress, error, refetch } = useQuery(programProgressQuery(programId));
  return (
    <ScreenContainer title={translate('ui.train.programCompletion.title')} onBack={navigation.goBack}>
      {!progress ? (
        error ? (
          <ErrorState error={error} onRetry={refetch} />
        ) : (
          <PageSpinner belowHeader />
        )
      ) : progress.status === 'completed' ? (
        <FinishedProgram
          progress={progress}
          onOpenProgram={(id) => navigation.navigate('ProgramDetail', { programId: id })}
        />
      ) : (
        <UnfinishedCard
          progress={progress}
          onViewProgress={() => navigation.replace('ProgramProgress', { programId })}
        />
      )}
    </ScreenContainer>
  );
}

type UnfinishedCardProps = { progress: ProgramProgress; onViewProgress: () => void };

function UnfinishedCard({ progress, onViewProgress }: UnfinishedCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.unfinished}>
      <Text style={styles.text}>
        {translate('ui.train.programCompletion.notFinished', {
          name: progress.program.name,
          done: progress.completedWorkouts,
          total: progress.totalWorkouts,
        })}
      </Text>
      <Button label={translate('ui.train.programCompletion.viewProgress')} onPress={onViewProgress} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    unfinished: { gap: spacing.md },
    text: { ...typography.body, color: colors.textPrimary },
  }),
);
