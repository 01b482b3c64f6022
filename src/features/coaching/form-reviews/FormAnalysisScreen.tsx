import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { Pill } from '../../../ui/cards/Pill';
import { BrandMark } from '../../../ui/marks/BrandMark';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { CaptureButtons } from './CaptureButtons';
import { CaptureGuide } from './CaptureGuide';
import { ClipCamera } from './ClipCamera';
import { ClipReview } from './ClipReview';
import { ConsentCard } from './ConsentCard';
import { ExercisePicker } from './ExercisePicker';
import { Submissions } from './Submissions';
import { useClip } from './useClip';

type Props = NativeStackScreenProps<TrainRoutes, 'FormAnalysis'>;

/** A short clip of a lift for the member's coach. */
export function FormAnalysisScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const [exercise, setExercise] = useState<Exercise | null>(null);
  const [picking, setPicking] = useState(false);
  const [consent, setConsent] = useState(false);
  const { clip, fault, drop, record, camera, choose } = useClip();
  useKeepScreenOpen(clip !== null);
  const isFocused = useIsFocused();
  const cameToRead = route.params?.focus === 'submissions';

  return (
    <ScreenContainer
      title={translate('ui.train.formAnalysis.title')}
      onBack={navigation.goBack}
      right={<BrandMark size={34} />}
    >
      {cameToRead && <Submissions />}
      <Pill tone="accent" label={translate('ui.train.formAnalysis.breadcrumb')} />
      <Text style={styles.text}>
        {exercise
          ? translate('ui.train.formAnalysis.introWithExercise', { name: exercise.name })
          : translate('ui.train.formAnalysis.intro')}
      </Text>
      <Card style={styles.card}>
        <Heading>{translate('ui.train.formAnalysis.exerciseHeading')}</Heading>
        <Text style={styles.text}>
          {exercise ? exercise.name : translate('ui.train.formAnalysis.exerciseOptional')}
        </Text>
        <View style={styles.buttons}>
          <Button
            variant="secondary"
            label={translate(
              exercise ? 'ui.train.formAnalysis.change' : 'ui.train.formAnalysis.pickExercise',
            )}
            onPress={() => setPicking(true)}
          />
          {exercise && (
            <Button
              variant="secondary"
              label={translate('ui.train.formAnalysis.clear')}
              onPress={() => setExercise(null)}
            />
          )}
        </View>
      </Card>
      <CaptureGuide />
      <ConsentCard consent={consent} onChange={setConsent} />
      <InfoCard
        tone="warning"
        title={translate('ui.train.formAnalysis.limitsTitle')}
        body={translate('ui.train.formAnalysis.limitsBody')}
      />
      {clip ? (
        <ClipReview
          clip={clip}
          exercise={exercise}
          consent={consent}
          onRemove={drop}
          onSent={() => {
            drop();
            setExercise(null);
          }}
        />
      ) : (
        <CaptureButtons consent={consent} exerciseId={exercise?.id} onRecord={record} onChoose={choose} />
      )}
      <ErrorText text={fault} />
      {!cameToRead && <Submissions />}
      {/* A notice may have led to another page: nobody is filmed out of sight. */}
      {camera && isFocused && <ClipCamera {...camera} />}
      <ExercisePicker
        visible={picking}
        onPick={(picked) => {
          setExercise(picked);
          setPicking(false);
        }}
        onClose={() => setPicking(false)}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  }),
);
