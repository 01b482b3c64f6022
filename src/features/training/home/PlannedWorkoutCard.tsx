import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import type { NextWorkout } from '../../../api/training/plans';
import { type WorkoutDetail, type WorkoutPhase, workoutQuery } from '../../../api/training/workouts';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { type Weekday, weekdayLongKey } from '../../../lib/dates/weekdays';
import { Button } from '../../../ui/buttons/Button';
import { useActionCardStyles } from '../../../ui/cards/ActionCard';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Pill } from '../../../ui/cards/Pill';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { useOffline } from '../../../ui/screen/useOffline';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { type ColorRoles, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { CoachTag } from '../../coaching/coached-plan/CoachTag';
import { useTodayWorkoutTime } from '../../reminders/useTodayWorkoutTime';
import { useStartWorkout } from '../../workout/useStartWorkout';
import { usePlanCoach } from './usePlanCoach';
import { WhyThisWorkout } from './WhyThisWorkout';
import { workoutPhases } from './workoutPhases';

type PlannedWorkoutCardProps = {
  plan: NextWorkout['plan'];
  workout: NonNullable<NextWorkout['workout']>;
  /** Null for one that suits any day. */
  due: Weekday | 'today' | null;
};

/** The plan's next workout, ready to start also before its day. */
export function PlannedWorkoutCard({ plan, workout, due }: PlannedWorkoutCardProps) {
  const { colors } = useTheme();
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { data: detail, isLoading } = useQuery(workoutQuery(workout.id));
  const time = useTodayWorkoutTime();
  const { changedWorkouts } = usePlanCoach();
  const { start, starting } = useStartWorkout({
    title: translate('ui.train.train.startErrorTitle'),
    message: translate('ui.train.train.startErrorBody'),
  });
  const meta = [
    translate('ui.train.train.durationApprox', { minutes: workout.durationMinutes }),
    detail && translate('ui.train.train.exerciseCount', { count: detail.exercises.length }),
    // Beside the name of another day it would be taken for that day's.
    (due === 'today' || due === null) && time,
  ];
  const offline = useOffline();
  // The way to start is on the first screenful of a small phone, however large its texts are.
  const isEnlarged = useTextScale() > 1;
  const phases = detail ? <Phases detail={detail} /> : isLoading && <PhasePlaces />;
  return (
    <Card style={[styles.card, actionCardStyles.highlighted]}>
      <View style={styles.head}>
        <Eyebrow color={colors.accentText}>
          {translate(
            due === 'today'
              ? 'ui.train.train.todaysWorkout'
              : (weekdayLongKey(due) ?? 'ui.today.today.nextAction'),
          )}
        </Eyebrow>
        {plan.programName ? <Pill tone="ai" label={plan.programName} /> : null}
      </View>
      <Text role="heading" aria-level={2} style={actionCardStyles.title}>
        {workout.name}
      </Text>
      {changedWorkouts.some(({ id }) => id === workout.id) && (
        <CoachTag label={translate('coachPlan.changedByYourCoach')} />
      )}
      <Text style={actionCardStyles.text}>{meta.filter(Boolean).join(' · ')}</Text>
      {!isEnlarged && phases}
      {offline && (
        <Text style={actionCardStyles.text}>{translate('ui.train.workoutDetail.startNeedsNetwork')}</Text>
      )}
      <View style={actionCardStyles.actions}>
        <View style={styles.start}>
          <Button
            size="compact"
            label={translate('ui.train.train.startWorkout')}
            loading={starting}
            onPress={() => start(workout.id)}
          />
        </View>
        <WhyThisWorkout />
      </View>
      {isEnlarged && phases}
    </Card>
  );
}

const PHASES: Record<WorkoutPhase, { text: TextKey; color: keyof ColorRoles }> = {
  warmup: { text: 'ui.train.train.phaseWarmup', color: 'successText' },
  main: { text: 'ui.train.train.phaseMain', color: 'accentText' },
  cooldown: { text: 'ui.train.train.phaseCooldown', color: 'aiText' },
};

function Phases({ detail }: { detail: WorkoutDetail }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.phases}>
      {workoutPhases(detail).map(({ phase, count }) => (
        <View key={phase} style={styles.phase}>
          <View style={[styles.dot, { backgroundColor: colors[PHASES[phase].color] }]} />
          <Text style={styles.phaseName}>{translate(PHASES[phase].text)}</Text>
          <Text style={styles.count}>{translate('ui.train.train.exerciseCount', { count })}</Text>
        </View>
      ))}
    </View>
  );
}

/** Holds the place of the phases, or the button below would move from under the thumb. */
function PhasePlaces() {
  const styles = useStyles();
  return (
    <View aria-hidden style={styles.phases}>
      {Object.keys(PHASES).map((phase) => (
        <View key={phase} style={styles.phase}>
          <Skeleton width="45%" height={12} />
          <Text style={styles.phaseName}> </Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    head: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    phases: { gap: 6, marginVertical: spacing.xs },
    phase: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    dot: { width: 8, height: 8, borderRadius: 4 },
    phaseName: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    count: { ...typography.meta, color: colors.textSecondary },
    // Around the button: by React Native's old faults one that grows itself would be twice as high, and push out the link below it.
    start: { flexGrow: 1 },
  }),
);
