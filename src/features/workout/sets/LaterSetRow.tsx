import { memo } from 'react';
import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { useTheme } from '../../../ui/theme';
import { SetRowFrame } from './SetRowFrame';
import type { SetTexts } from './setEntry';
import { DASH, type PlannedRow } from './setTable';

/** A planned set after the next one. */
export const LaterSetRow = memo(function LaterSetRow({
  number,
  previous,
  weight,
  reps,
}: PlannedRow & SetTexts) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const spoken = { number, weight, reps: reps || translate('ui.train.activeWorkout.noValue') };
  return (
    <View
      accessible
      role="img"
      aria-label={translate(
        weight ? 'ui.train.activeWorkout.todoA11yWeight' : 'ui.train.activeWorkout.todoA11y',
        spoken,
      )}
    >
      <SetRowFrame
        muted
        label={String(number)}
        previous={previous}
        weight={weight || DASH}
        amount={reps || DASH}
        mark={<Icon name="check" size={20} color={colors.outlineVariant} />}
      />
    </View>
  );
});
