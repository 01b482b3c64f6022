import { memo } from 'react';
import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { useTheme } from '../../../ui/theme/theme';
import { SetRowFrame } from './SetRowFrame';
import type { SetTexts } from './setEntry';
import { DASH, type PlannedRow } from './setTable';
import { spokenPlannedSet } from './spokenSet';

type LaterSetRowProps = PlannedRow &
  SetTexts & {
    /** What a timed exercise counts, with its unit. */
    time?: string;
  };

/** A planned set after the next one. */
export const LaterSetRow = memo(function LaterSetRow({
  number,
  previous,
  weight,
  reps,
  time,
}: LaterSetRowProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <View accessible role="img" aria-label={spokenPlannedSet({ number, weight, reps, time }, translate)}>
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
