import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { exerciseCoach } from '../../../api/coaching/coachPlan';
import { type Exercise, exerciseQuery } from '../../../api/training/exercises';
import { workoutSessionQuery } from '../../../api/training/workoutSessions';
import { workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { closePage } from '../../../navigation/closePage';
import type { SwapReason, TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Chip } from '../../../ui/fields/Chip';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';
import { painAreaLabel } from '../painAreas';
import { useSwaps } from '../swaps';
import { Alternatives } from './Alternatives';
import { ExerciseLine } from './ExerciseLine';
import { isKnownArea, rankAlternatives, strainsWhatHurts } from './exerciseMatch';
import { takenExercises } from './takenExercises';
import { useSwapChoice } from './useSwapChoice';

const REASONS = [
  { reason: 'equipment_busy', label: 'ui.train.exerciseSwap.reasonEquipmentBusy' },
  { reason: 'joint_pain', label: 'ui.train.exerciseSwap.reasonJointPain' },
  { reason: 'preference', label: 'ui.train.exerciseSwap.reasonPreference' },
  { reason: 'home', label: 'ui.train.exerciseSwap.reasonHome' },
] as const;

type Props = NativeStackScreenProps<TrainRoutes, 'ExerciseSwap'>;

/** Another exercise in place of one, for this workout only. */
export function ExerciseSwapScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { data: exercise, isError, refetch } = useQuery(exerciseQuery(route.params.exerciseId));
  return (
    <ScreenContainer
      title={translate('ui.train.exerciseSwap.title')}
      onBack={() => navigation.goBack()}
      edges={['top', 'bottom']}
    >
      {exercise ? (
        <SwapChoices exercise={exercise} navigation={navigation} route={route} />
      ) : (
        <WaitingState failed={isError} onRetry={refetch} />
      )}
    </ScreenContainer>
  );
}

function SwapChoices({ exercise, navigation, route }: Props & { exercise: Exercise }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { params } = route;
  const { workoutId, workoutExerciseId, painArea } = params;
  const running =
    params.sessionId !== undefined && params.sessionExerciseId !== undefined
      ? { sessionId: params.sessionId, rowId: params.sessionExerciseId }
      : null;
  const [reason, setReason] = useState<SwapReason>(params.reason ?? 'preference');
  /** Null for any. */
  const [equipment, setEquipment] = useState<string | null>(null);

  const { data: workout } = useQuery(workoutQuery(workoutId));
  const { data: session } = useQuery({
    ...workoutSessionQuery(running?.sessionId ?? ''),
    enabled: running !== null,
  });
  const planned = workout?.exercises.find(({ id }) => id === workoutExerciseId);
  const swaps = useSwaps(workout);
  const { choose, isSaving } = useSwapChoice({
    workoutId,
    planned: planned ?? { id: workoutExerciseId, exercise },
    current: exercise,
    running,
    // Whoever has gone back by themselves must not be taken out of the workout as well.
    onDone: () => closePage({ navigation, route }),
  });

  const row = session?.exercises?.find(({ id }) => id === running?.rowId) ?? planned;
  const taken = takenExercises(
    running?.rowId ?? workoutExerciseId,
    running ? session : undefined,
    workout,
    swaps,
  );
  const alternatives = (exercise.alternatives ?? []).filter(({ id }) => !taken.has(id));
  const pain = reason === 'joint_pain' ? painArea : undefined;
  const hurting = pain && isKnownArea(pain) ? pain : undefined;
  const ranked = rankAlternatives(exercise, alternatives, reason, hurting).filter(
    (other) => equipment === null || other.equipment === equipment,
  );
  const sparesNothing = ranked.length > 0 && ranked.every((other) => strainsWhatHurts(other, hurting));
  const kinds = [...new Set(alternatives.map((other) => other.equipment))];

  return (
    <>
      <Card>
        <ExerciseLine
          exercise={exercise}
          caption={translate('ui.train.exerciseSwap.currentExercise')}
          line={`${exerciseWord(exercise.muscleGroup)} · ${exerciseWord(exercise.equipment)}`}
        />
      </Card>
      {exerciseCoach(row).fromCoach && (
        <Card style={styles.warning}>
          <CoachNotice text={translate('coachPlan.swapWarning')} />
        </Card>
      )}
      <View style={styles.group}>
        <Heading>{translate('ui.train.exerciseSwap.whySwapping')}</Heading>
        <View style={styles.chips}>
          {REASONS.map((option) => (
            <Chip
              key={option.reason}
              label={translate(option.label)}
              selected={option.reason === reason}
              onPress={() => setReason(option.reason)}
            />
          ))}
        </View>
        {pain && (
          <Text style={styles.pain}>
            {hurting
              ? translate(
                  sparesNothing ? 'ui.train.exerciseSwap.painNoteForAll' : 'ui.train.exerciseSwap.painNote',
                  { area: painAreaLabel(hurting).toLowerCase() },
                )
              : translate('ui.components.inWorkoutSafetySheet.painContinues')}
          </Text>
        )}
      </View>
      <View style={styles.group}>
        <Heading>{translate('ui.train.exerciseSwap.equipmentAvailable')}</Heading>
        <View style={styles.chips}>
          {[null, ...kinds].map((kind) => (
            <Chip
              key={kind}
              label={kind === null ? translate('ui.train.exerciseSwap.all') : exerciseWord(kind)}
              selected={kind === equipment}
              onPress={() => setEquipment(kind)}
            />
          ))}
        </View>
      </View>
      {ranked.length > 0 ? (
        <Alternatives
          current={exercise}
          alternatives={ranked}
          hasBest={!sparesNothing && pain === hurting}
          reason={reason}
          isSaving={isSaving}
          onChoose={choose}
        />
      ) : (
        <EmptyState
          title={translate('ui.train.exerciseSwap.emptyTitle')}
          subtitle={translate('ui.train.exerciseSwap.emptyNoMatch')}
        />
      )}
      <Button
        variant="text"
        label={translate('ui.train.exerciseSwap.keepOriginal')}
        disabled={isSaving}
        onPress={() => choose(null)}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    warning: { backgroundColor: colors.warningSoft },
    group: { gap: spacing.sm },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    pain: { ...typography.bodySmall, color: colors.warningText },
  }),
);
