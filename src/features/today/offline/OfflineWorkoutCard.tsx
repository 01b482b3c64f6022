import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlannedWorkout } from '../../../api/training/plans';
import type { WorkoutDetail } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDayAndTime } from '../../../lib/dates/timeAgo';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

export type ResumeCardProps = {
  workoutName: string;
  setsLogged: number;
  /** Changes of sets that the server doesn't have yet. */
  waitingSets: number;
  onPress: () => void;
};

export function ResumeCard({
  workoutName,
  setsLogged: count,
  waitingSets: waiting,
  onPress,
}: ResumeCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <WorkoutCard
      eyebrow={translate('ui.today.todayStates.continueWorkout')}
      name={workoutName}
      action={{ label: translate('ui.today.todayStates.resumeWorkout'), icon: 'play', onPress }}
    >
      <Text style={styles.text}>
        {waiting > 0
          ? translate('ui.today.todayStates.setsSyncedWaiting', { count, waiting })
          : translate('ui.today.todayStates.setsSynced', { count })}
      </Text>
    </WorkoutCard>
  );
}

export type SavedWorkoutCardProps = {
  workout: PlannedWorkout;
  detail?: WorkoutDetail;
  /** When the detail was last fetched, in milliseconds; 0 for never. */
  savedAt: number;
  onOpen: () => void;
};

export function SavedWorkoutCard({ workout, detail, savedAt, onOpen }: SavedWorkoutCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const meta = [
    translate('ui.today.todayStates.minutes', { minutes: workout.durationMinutes }),
    exerciseWord(workout.intensity),
  ];
  if (detail) {
    meta.push(translate('ui.today.todayStates.exercisesCount', { count: detail.exercises.length }));
  }
  return (
    <WorkoutCard
      eyebrow={translate('ui.today.todayStates.availableOffline')}
      name={workout.name}
      action={detail && { label: translate('ui.today.today.viewWorkout'), onPress: onOpen }}
    >
      <Text style={styles.text}>{meta.join(' · ')}</Text>
      {detail && savedAt > 0 ? (
        <Text style={styles.text}>
          {translate('ui.today.todayStates.savedAt', { when: formatDayAndTime(new Date(savedAt)) })}
        </Text>
      ) : (
        <Text style={[styles.text, styles.hint]}>{translate('ui.today.todayStates.openOnce')}</Text>
      )}
      <Text style={styles.text}>
        {detail
          ? translate('ui.today.todayStates.exercisesSaved')
          : translate('ui.today.todayStates.summarySaved')}
      </Text>
    </WorkoutCard>
  );
}

type WorkoutCardProps = {
  eyebrow: string;
  name: string;
  action?: { label: string; icon?: IconName; onPress: () => void };
  children: ReactNode;
};

function WorkoutCard({ eyebrow, name, action, children }: WorkoutCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <Icon name="download" size={16} color={colors.accentText} />
        <Text style={styles.eyebrow}>{eyebrow}</Text>
      </View>
      <Heading size="h1">{name}</Heading>
      {children}
      {action && (
        <LabelSurface
          label={action.label}
          mark={action.icon && <Icon name={action.icon} size={18} color={colors.textOnAccent} />}
          onPress={action.onPress}
          radius={radius.pill}
          pressedOpacity={0.88}
          style={styles.action}
          contentStyle={styles.actionContent}
          labelStyle={styles.actionLabel}
        />
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 10 },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    eyebrow: {
      flexShrink: 1,
      fontFamily: fonts.bodySemi,
      fontSize: 13,
      letterSpacing: 1,
      color: colors.accentText,
    },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    hint: { color: colors.textMuted },
    action: { marginTop: spacing.xs, backgroundColor: colors.accent },
    actionContent: { minHeight: touch.min },
    actionLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textOnAccent },
  }),
);
