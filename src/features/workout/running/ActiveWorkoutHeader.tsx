import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { IconButton } from '../../../ui/buttons/IconButton';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { FittedName } from '../../../ui/text/FittedName';
import { FittedText } from '../../../ui/text/FittedText';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import {
  fonts,
  radius,
  restOfLine,
  spacing,
  themed,
  touch,
  typography,
  useTheme,
} from '../../../ui/theme/theme';
import { OfflineSyncNotice } from '../queue/OfflineSyncNotice';
import { phaseLabel, type SessionExerciseItem } from '../sessionExercises';
import type { WorkoutClock } from '../workoutClock';
import { ElapsedTime } from './time/ElapsedTime';

type ActiveWorkoutHeaderProps = {
  workoutName: string;
  sessionId: string;
  /** From 1. */
  number: number;
  total: number;
  item?: SessionExerciseItem;
  /** Null until the session is known. */
  workoutClock: WorkoutClock | null;
  isPaused: boolean;
  isResumed: boolean;
  isFinishing: boolean;
  onTogglePause: () => void;
  onFinish: () => void;
};

/** Everything in the row needs its room on a narrow phone. */
const MOST = 1.2;
/** Where there is less room for the name, the last button moves below it. */
const NARROWEST_NAME = 64;

export const ActiveWorkoutHeader = memo(function ActiveWorkoutHeader({
  workoutName,
  sessionId,
  number,
  total,
  item,
  workoutClock,
  isPaused,
  isResumed,
  isFinishing,
  onTogglePause,
  onFinish,
}: ActiveWorkoutHeaderProps) {
  const { colors } = useTheme();
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const flexBasis = NARROWEST_NAME * useTextScale();
  const phase = item && phaseLabel(item.phase);
  const place = `${number}/${total}`;
  const written = phase ? `${place} · ${phase}` : place;
  const spoken = phase
    ? translate('ui.train.activeWorkout.exerciseOfPhaseA11y', { number, total, phase })
    : translate('ui.train.activeWorkout.exerciseOfA11y', { number, total });
  return (
    <View style={[screenFrame.column, styles.header]}>
      <View style={styles.row}>
        <View style={[styles.titles, { flexBasis }]}>
          <FittedName role="heading" aria-level={1} maxFontSizeMultiplier={MOST} style={styles.name}>
            {workoutName}
          </FittedName>
          <FittedText
            {...spokenLabelProps(spoken, written)}
            maxFontSizeMultiplier={MOST}
            style={styles.place}
          >
            {written}
          </FittedText>
        </View>
        {workoutClock && (
          <>
            <ElapsedTime
              workoutClock={workoutClock}
              maxFontSizeMultiplier={MOST}
              style={[styles.clock, isPaused && styles.muted]}
            />
            <IconButton
              icon={isPaused ? 'play' : 'pause'}
              accessibilityLabel={translate(
                isPaused ? 'ui.train.activeWorkout.resumeTimer' : 'ui.train.activeWorkout.pauseTimer',
              )}
              size={touch.min}
              onPress={onTogglePause}
            />
          </>
        )}
        <PressSurface
          aria-label={translate('ui.train.activeWorkout.finishWorkout')}
          aria-busy={isFinishing}
          disabled={isPaused || isFinishing}
          onPress={onFinish}
          radius={radius.pill}
          ringOffset={1}
          pressedOpacity={0.8}
          style={[styles.finish, (isPaused || isFinishing) && styles.dimmed]}
          contentStyle={styles.finishContent}
        >
          {isFinishing ? (
            <ActivityIndicator aria-hidden color={colors.onSecondaryContainer} />
          ) : (
            <Text maxFontSizeMultiplier={MOST} style={styles.finishLabel}>
              {translate('ui.train.activeWorkout.finish')}
            </Text>
          )}
        </PressSurface>
      </View>
      {isPaused && (
        <Text role="status" aria-live="polite" style={[styles.note, styles.warning]}>
          {translate('ui.train.activeWorkout.pausedNote')}
        </Text>
      )}
      {isResumed && <Text style={styles.note}>{translate('ui.train.activeWorkout.resumedNote')}</Text>}
      <OfflineSyncNotice sessionId={sessionId} />
    </View>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: {
      gap: spacing.xs,
      paddingVertical: spacing.sm,
    },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'flex-end',
      columnGap: spacing.sm,
      rowGap: spacing.xs,
    },
    titles: restOfLine,
    name: { ...typography.h3, lineHeight: 22, color: colors.textPrimary },
    place: { ...typography.meta, color: colors.textSecondary },
    clock: {
      fontFamily: fonts.mono,
      fontSize: 20,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    muted: { color: colors.textMuted },
    // Quieter than the button that logs a set: that one is wanted twenty times as often.
    finish: { minWidth: 72, height: touch.min, backgroundColor: colors.secondaryContainer },
    dimmed: { opacity: 0.45 },
    finishContent: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12 },
    finishLabel: { fontFamily: fonts.bodyBold, fontSize: 15, color: colors.onSecondaryContainer },
    note: { ...typography.meta, color: colors.textSecondary },
    warning: { color: colors.warningText },
  }),
);
