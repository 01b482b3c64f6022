import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type MyProgramEntry, myProgramsQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { percentDone } from '../programs/followedProgram';

const SHOWN = 3;

/** How far the member is in what they follow. */
export function ActivePrograms() {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { data: entries, isError, refetch } = useQuery(myProgramsQuery());
  const shown = (entries ?? []).filter(({ status }) => status === 'active').slice(0, SHOWN);
  const seeAll = { label: translate('ui.train.train.seeAll'), onPress: () => navigate('MyPrograms') };
  return (
    <View style={styles.section}>
      <SectionHeader
        title={translate('ui.train.train.activePrograms')}
        action={shown.length > 0 ? seeAll : undefined}
      />
      {!entries && isError && (
        <ErrorState message={translate('ui.train.train.programsLoadError')} onRetry={refetch} />
      )}
      {!entries && !isError && <Text style={styles.line}>{translate('ui.train.train.loading')}</Text>}
      {entries && shown.length === 0 && (
        <Text style={styles.line}>{translate('ui.train.train.noActivePrograms')}</Text>
      )}
      {shown.map((entry) => (
        <ActiveProgram key={entry.program.id} entry={entry} />
      ))}
    </View>
  );
}

function ActiveProgram({ entry }: { entry: MyProgramEntry }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { program, weekNumber, completedWorkouts: completed, totalWorkouts: total } = entry;
  const percent = percentDone(entry);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <ListName style={styles.name}>{program.name}</ListName>
        <TextLink
          label={translate('ui.train.train.continue')}
          spokenLabel={translate('ui.train.train.continueA11y', { name: program.name })}
          onPress={() => navigate('ProgramProgress', { programId: program.id })}
        />
      </View>
      <Text style={styles.line}>
        {weekNumber
          ? translate('ui.train.train.programProgressWeek', {
              week: weekNumber,
              weeks: program.durationWeeks,
              completed,
              total,
            })
          : translate('ui.train.train.programProgress', { completed, total })}
      </Text>
      <ProgressBar progress={percent / 100} height={6} />
      <Text style={styles.percent}>{translate('ui.train.train.percentCompleted', { percent })}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: 12 },
    card: { gap: spacing.sm },
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    name: { ...typography.h3, flex: 1, color: colors.textPrimary },
    line: { ...typography.bodySmall, color: colors.textSecondary },
    percent: { ...typography.meta, color: colors.textMuted },
  }),
);
