import { StyleSheet, View } from 'react-native';
import { useWorkoutSettings } from '../../../api/workoutSettings';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { spacing } from '../../../ui/theme';
import { RestTimer } from '../rest/RestTimer';
import type { OnRestChange } from '../rest/useRestTimer';
import type { DueRest } from './workoutPlace';

type ActiveWorkoutFooterProps = {
  rest: DueRest | null;
  restSeconds: number;
  onRestChange: OnRestChange;
  onRestDismissed: () => void;
  isLast: boolean;
  /** Sets of this exercise are still to do: going on is not the first thing to offer. */
  hasSetsToDo: boolean;
  isFinishing: boolean;
  disabled: boolean;
  /** Another press has only just been taken. */
  isHeld: boolean;
  onNext: () => void;
};

/** What the thumb reaches at any time. */
export function ActiveWorkoutFooter({
  rest,
  restSeconds,
  onRestChange,
  onRestDismissed,
  isLast,
  hasSetsToDo,
  isFinishing,
  disabled,
  isHeld,
  onNext,
}: ActiveWorkoutFooterProps) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const startsByItself = useWorkoutSettings().data?.autoStartRest ?? true;
  return (
    <View style={[screenFrame.column, styles.footer]}>
      {rest !== null && (
        <RestTimer
          key={rest.since}
          since={rest.since}
          layout="pill"
          caption={translate(
            startsByItself ? 'ui.train.activeWorkout.restCaptionAuto' : 'ui.train.activeWorkout.restCaption',
          )}
          defaultSeconds={restSeconds}
          autoStart={startsByItself}
          onRestChange={onRestChange}
          onDismiss={onRestDismissed}
        />
      )}
      {/* It must not turn grey at every set. */}
      <View style={isHeld && styles.held}>
        <Button
          size="compact"
          variant={hasSetsToDo ? 'secondary' : 'primary'}
          label={translate(
            isLast ? 'ui.train.activeWorkout.finishWorkout' : 'ui.train.activeWorkout.nextExercise',
          )}
          loading={isFinishing}
          disabled={disabled}
          onPress={onNext}
          style={styles.next}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    gap: spacing.sm,
    paddingVertical: spacing.sm,
  },
  held: { pointerEvents: 'none' },
  next: { minHeight: 52 },
});
