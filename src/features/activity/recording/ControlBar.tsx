import { type AccessibilityActionEvent, ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Icon } from '../../../ui/Icon';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { KIND_TEXTS } from '../kindTexts';
import type { Recording, RecordingState } from './recording';
import { useKeyHold } from './useKeyHold';
import { useRecording } from './useRecording';

const PRIMARY = { size: 76, icon: 34 };
const SECONDARY = { size: 58, icon: 24 };

const hintKey = (kind: Recording['kind'], { isLocked, phase }: RecordingState): TextKey => {
  if (isLocked) return 'ui.train.activityTracker.lockedHint';
  if (phase === 'idle') return KIND_TEXTS[kind].tapPlay;
  return phase === 'paused' ? 'ui.train.activityTracker.pausedHint' : 'ui.train.activityTracker.trackingHint';
};

/** Always at the same place of the screen: a runner finds pause without looking. */
export function ControlBar({ recording }: { recording: Recording }) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const phase = useRecording(recording, (state) => state.phase);
  const isLocked = useRecording(recording, (state) => state.isLocked);
  const hint = useRecording(recording, (state) => hintKey(recording.kind, state));
  const mayChange = useRecording(
    recording,
    (state) => state.phase === 'idle' && state.mode === 'gps' && !state.isLocationRefused,
  );
  return (
    <View style={styles.bar}>
      <View style={[screenFrame.column, styles.column]}>
        <View style={styles.row}>
          <FinishButton disabled={phase === 'idle' || isLocked} onPress={recording.stop} />
          <PrimaryButton recording={recording} disabled={isLocked} />
          <LockButton isLocked={isLocked} onLock={recording.lock} onUnlock={recording.unlock} />
        </View>
        <Text style={styles.hint}>{translate(hint)}</Text>
        {mayChange && (
          <View style={styles.link}>
            <TextLink
              label={translate('ui.train.activityTracker.trackManuallyInstead')}
              onPress={recording.trackManually}
            />
          </View>
        )}
      </View>
    </View>
  );
}

function FinishButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <PressSurface
      aria-label={translate('ui.train.activityTracker.finishA11y')}
      disabled={disabled}
      onPress={onPress}
      radius={radius.pill}
      pressedOpacity={0.7}
      style={[styles.secondary, styles.finish, disabled && styles.disabled]}
      contentStyle={styles.content}
    >
      <View style={styles.square} />
    </PressSurface>
  );
}

function PrimaryButton({ recording, disabled }: { recording: Recording; disabled: boolean }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const phase = useRecording(recording, (state) => state.phase);
  const isWaiting = useRecording(recording, (state) => state.isWaiting);
  const isRunning = phase === 'running';
  const act = isRunning ? recording.pause : phase === 'paused' ? recording.resume : recording.start;
  const labelKey = isRunning
    ? 'ui.train.activityTracker.pauseA11y'
    : phase === 'paused'
      ? 'ui.train.activityTracker.resumeA11y'
      : KIND_TEXTS[recording.kind].start;
  return (
    <PressSurface
      once
      aria-label={translate(labelKey)}
      aria-busy={isWaiting}
      disabled={disabled}
      onPress={act}
      radius={radius.pill}
      pressedOpacity={0.8}
      style={[styles.primary, disabled && styles.disabled]}
      contentStyle={styles.content}
    >
      {isWaiting ? (
        <ActivityIndicator color={colors.textOnAccent} />
      ) : (
        <Icon
          name={isRunning ? 'pause' : 'play'}
          size={PRIMARY.icon}
          color={colors.textOnAccent}
          fill={colors.textOnAccent}
        />
      )}
    </PressSurface>
  );
}

type LockButtonProps = { isLocked: boolean; onLock: () => void; onUnlock: () => void };

/** A tap in a pocket must not open it. */
function LockButton({ isLocked, onLock, onUnlock }: LockButtonProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const keyHold = useKeyHold(isLocked ? onUnlock : undefined);
  // TalkBack keeps the finger to itself; it offers a long press as an action.
  const spokenUnlock = Platform.OS !== 'web' &&
    isLocked && {
      accessibilityActions: [{ name: 'longpress' }],
      onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
        if (nativeEvent.actionName === 'longpress') onUnlock();
      },
    };
  return (
    <View {...keyHold}>
      <PressSurface
        {...spokenUnlock}
        aria-label={translate(
          isLocked ? 'ui.train.activityTracker.lockedA11y' : 'ui.train.activityTracker.lockA11y',
        )}
        onPress={isLocked ? undefined : onLock}
        // A phone asks when the finger lifts whether a hold was meant: with none here by then, it would lock again.
        onLongPress={isLocked ? onUnlock : onLock}
        radius={radius.pill}
        pressedOpacity={0.7}
        style={[styles.secondary, isLocked && styles.locked]}
        contentStyle={styles.content}
      >
        <Icon name="lock" size={SECONDARY.icon} color={isLocked ? colors.warning : colors.textPrimary} />
      </PressSurface>
    </View>
  );
}

const useStyles = themed((colors) => {
  const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
  return StyleSheet.create({
    bar: { borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.background },
    column: { alignItems: 'center', gap: spacing.xs, paddingVertical: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
    content: { alignItems: 'center', justifyContent: 'center' },
    primary: { ...circle(PRIMARY.size), backgroundColor: colors.accent },
    secondary: { ...circle(SECONDARY.size), borderWidth: 2, borderColor: colors.borderStrong },
    finish: { borderColor: colors.danger },
    square: { width: 20, height: 20, borderRadius: 4, backgroundColor: colors.danger },
    locked: { borderColor: colors.warning },
    disabled: { opacity: 0.4 },
    hint: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
    link: { paddingVertical: spacing.sm },
  });
});
