import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { ActionButton } from '../../../../ui/recover/ActionButton';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { type Progress, useProgress } from './createProgress';
import { useAskBeforeBack } from './useAskBeforeBack';
import { isWorthLogging } from './useLogMindfulness';

type PlayerControlsProps = {
  player: 'guidedSession' | 'guidedBreathing';
  progress: Progress<{ elapsed: number }>;
  paused: boolean;
  onPause: () => void;
  /** Whether the member is being asked if the practice shall end; it runs on meanwhile. */
  ending: boolean;
  onEnding: (ending: boolean) => void;
  onEnd: (withLog: boolean) => void;
};

/** Within reach at all times, whatever the instruction's length. */
export function PlayerControls({
  player,
  progress,
  paused,
  onPause,
  ending,
  onEnding,
  onEnd,
}: PlayerControlsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const canLog = useProgress(progress, isWorthLogging);
  // Below a minute there is nothing to lose. A second back takes the question away again.
  const leaving = useAskBeforeBack(canLog, () => onEnding(!ending));
  return (
    <>
      <ActionButton
        icon={paused ? 'play' : 'pause'}
        label={translate(paused ? `ui.recover.${player}.resume` : `ui.recover.${player}.pause`)}
        onPress={onPause}
      />
      {ending ? (
        <>
          <Text role="alert" aria-live="polite" style={styles.question}>
            {translate(
              canLog ? `ui.recover.${player}.endConfirmCanLog` : `ui.recover.${player}.endConfirmTooShort`,
            )}
          </Text>
          <View style={styles.row}>
            <ActionButton
              variant="dark"
              label={translate(`ui.recover.${player}.keepGoing`)}
              onPress={() => onEnding(false)}
              style={styles.half}
            />
            <ActionButton
              variant="outline"
              label={translate(canLog ? `ui.recover.${player}.endAndLog` : `ui.recover.${player}.end`)}
              onPress={() => leaving(() => onEnd(canLog))}
              style={styles.half}
            />
          </View>
          {canLog && player === 'guidedSession' && (
            <ActionButton
              variant="dark"
              label={translate('ui.recover.guidedSession.endWithoutLogging')}
              onPress={() => leaving(() => onEnd(false))}
            />
          )}
        </>
      ) : (
        <ActionButton
          variant="dark"
          label={translate(`ui.recover.${player}.endSession`)}
          onPress={() => onEnding(true)}
        />
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    question: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    row: { flexDirection: 'row', gap: spacing.sm },
    half: { flex: 1 },
  }),
);
