import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { planCoach } from '../../../api/coaching/coachPlan';
import { useCurrentPlanCoach } from '../../../api/coaching/useCurrentPlanCoach';
import { readinessQuery } from '../../../api/health/recovery';
import type { NextWorkout, PlannedWorkout } from '../../../api/training/plans';
import { workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useActionCardStyles } from '../../../ui/cards/ActionCard';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';
import { useTodayWorkoutTime } from '../../reminders/useTodayWorkoutTime';
import { useMayGoLighter } from '../../suggestions/useMayGoLighter';
import { gymAndBranch, useMyGym } from '../gym/useMyGym';
import { workoutSuitsRecovery } from './recoveryToday';
import { workoutMeta } from './workoutTexts';

type NextWorkoutCardProps = { plan: NextWorkout['plan']; workout: PlannedWorkout };

export function NextWorkoutCard({ plan, workout }: NextWorkoutCardProps) {
  const { colors } = useTheme();
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const [whyVisible, setWhyVisible] = useState(false);
  const time = useTodayWorkoutTime();
  const currentCoach = useCurrentPlanCoach();
  const coach = currentCoach.managed ? currentCoach : planCoach(plan);
  const { data: detail } = useQuery(workoutQuery(workout.id));
  const { data: readiness } = useQuery(readinessQuery());
  const mayGoLighter = useMayGoLighter();
  const eyebrow = time
    ? translate('ui.today.today.nextActionAt', { time })
    : translate('ui.today.today.nextAction');
  const meta = workoutMeta(workout, detail);
  const openWorkout = () => dispatch(openInTab('Train', 'WorkoutDetail', { workoutId: workout.id }));

  return (
    <Card style={[styles.card, actionCardStyles.highlighted]}>
      <PressSurface
        aria-label={translate('ui.today.today.openWorkoutA11y', { name: workout.name })}
        onPress={openWorkout}
        radius={radius.sm}
        pressedOpacity={0.7}
        contentStyle={styles.upper}
      >
        <View style={styles.lines}>
          <Eyebrow color={colors.accentText}>{eyebrow}</Eyebrow>
          <Text style={actionCardStyles.title}>{workout.name}</Text>
          <Text style={actionCardStyles.text}>{meta}</Text>
        </View>
        <Icon name="chevron-right" color={colors.textMuted} />
      </PressSurface>
      <Text style={actionCardStyles.text}>
        {translate('ui.today.today.plannedSessionReady', { program: plan.programName })}
      </Text>
      {coach.managed && (
        <CoachNotice
          text={
            coach.coachName
              ? translate('coachPlan.planManagedBy', { coach: coach.coachName })
              : translate('coachPlan.planManagedByYourCoach')
          }
        />
      )}
      {PARTNER_PROGRAMS_ENABLED && <GymLine />}
      {workoutSuitsRecovery(readiness, workout) && !mayGoLighter && (
        <RecoveryLine onPress={plan.rationale ? () => setWhyVisible(true) : undefined} />
      )}
      <View style={actionCardStyles.actions}>
        <Button
          size="compact"
          label={translate('ui.today.today.startWorkout')}
          onPress={openWorkout}
          style={styles.start}
        />
        <TextLink label={translate('ui.today.today.viewWorkoutDetails')} onPress={openWorkout} />
      </View>
      {plan.rationale && (
        <ReasoningSheet
          visible={whyVisible}
          onClose={() => setWhyVisible(false)}
          title={translate('ui.today.today.whyWorkoutTitle')}
          heading={translate('ui.today.today.whyWorkoutHeading')}
          rationale={plan.rationale}
          generatedAt={plan.createdAt}
          rows={[
            {
              label: translate('ui.today.today.workoutRow'),
              value: `${workout.name} · ${plan.programName}`,
            },
          ]}
          action={{ label: translate('ui.today.today.viewWorkout'), onPress: openWorkout }}
        />
      )}
    </Card>
  );
}

/** Where the member trains, as long as that is a partner. */
function GymLine() {
  const actionCardStyles = useActionCardStyles();
  const gym = useMyGym();
  return gym ? <Text style={actionCardStyles.text}>{gymAndBranch(gym)}</Text> : null;
}

/** Pressed, it says why; without a reason to give it is only a line. */
function RecoveryLine({ onPress }: { onPress?: () => void }) {
  const actionCardStyles = useActionCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const line = (
    <Text style={[actionCardStyles.text, styles.recovery]}>
      <Text style={styles.ai}>✦ </Text>
      {translate('ui.today.today.suitsRecovery')}
      {onPress && <Text style={styles.ai}> {translate('ui.today.today.why')}</Text>}
    </Text>
  );
  if (!onPress) return line;
  return (
    <PressSurface
      aria-label={`${translate('ui.today.today.suitsRecovery')}. ${translate('ui.today.today.why')}`}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-8}
      pressedOpacity={0.7}
      style={styles.why}
      contentStyle={styles.whyContent}
    >
      {line}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    upper: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    lines: { flex: 1, gap: spacing.xs },
    // On a small phone, too, "Why?" needs no line of its own.
    recovery: typography.meta,
    ai: { fontFamily: fonts.bodySemi, color: colors.aiText },
    // A full-sized target that takes no more room than its line.
    why: { marginVertical: -14 },
    whyContent: { paddingVertical: 14 },
    start: { flexGrow: 1 },
  }),
);
