import { useState } from 'react';
import { measuresIn, resolveUnits } from '../../../../lib/measures/measures';
import { type MeasureUnits, useMeasureUnits } from '../../../../ui/useMeasureUnits';

const METRIC = measuresIn(resolveUnits({}, 'metric'));
const IMPERIAL = measuresIn(resolveUnits({}, 'imperial'));

/**
 * The units of lengths and weights. One tapped here holds from the tap on, also while the profile isn't saved yet or
 * can't be: what is typed next is meant in it.
 */
export const useTappedUnits = (): MeasureUnits => {
  const { setImperial, ...units } = useMeasureUnits();
  const [tapped, setTapped] = useState<typeof units>();
  return {
    ...(tapped ?? units),
    setImperial: (imperial) => {
      setTapped(imperial ? IMPERIAL : METRIC);
      setImperial(imperial);
    },
  };
};
