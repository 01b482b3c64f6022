import { useFocusEffect } from '@react-navigation/native';
import { memo, useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Icon } from '../../../ui/Icon';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../../ui/theme/theme';
import type { DueRest } from '../place/workoutPlace';
import { RestTimer } from '../rest/RestTimer';
import type { OnRestChange } from '../rest/useRestTimer';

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
  onNext: () => void;
  /** Absent where there is no exercise to have trouble with. */
  onTrouble?: () => void;
};

/** What the thumb reaches at any time. */
export const ActiveWorkoutFooter = memo(function ActiveWorkoutFooter({
  rest,
  restSeconds,
  onRestChange,
  onRestDismissed,
  isLast,
  hasSetsToDo,
  isFinishing,
  disabled,
  onNext,
  onTrouble,
}: ActiveWorkoutFooterProps) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const { standAbove } = useToast();
  const [height, setHeight] = useState(0);
  useFocusEffect(
    useCallback(() => {
      standAbove(height);
      return () => standAbove(null);
    }, [standAbove, height]),
  );
  const { colors } = useTheme();
  const styles = useStyles();
  const isAutomatic = (useWorkoutSettings().data?.autoStartRest ?? true) && !rest?.isAskedFor;
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[screenFrame.column, styles.footer]}
    >
      {rest !== null && (
        <RestTimer
          key={rest.since}
          since={rest.since}
          layout="pill"
          caption={translate(
            isAutomatic ? 'ui.train.activeWorkout.restCaptionAuto' : 'ui.train.activeWorkout.restCaption',
          )}
          defaultSeconds={restSeconds}
          autoStart={isAutomatic || rest.isAskedFor === true}
          onRestChange={onRestChange}
          onDismiss={onRestDismissed}
        />
      )}
      {onTrouble && (
        <LabelSurface
          label={translate('ui.train.activeWorkout.painOrBusy')}
          mark={<Icon name="alert-triangle" size={16} color={colors.warningText} />}
          onPress={onTrouble}
          radius={radius.pill}
          ringOffset={-4}
          pressedOpacity={0.7}
          style={styles.trouble}
          contentStyle={styles.troubleContent}
          labelStyle={styles.troubleLabel}
        />
      )}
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
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    footer: { gap: spacing.sm, paddingVertical: spacing.sm },
    // A full-sized target that takes little more room than its line.
    trouble: { alignSelf: 'center', marginVertical: -10 },
    troubleContent: { gap: 6, minHeight: touch.min },
    troubleLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textSecondary },
    next: { minHeight: 52 },
  }),
);
