import { useState } from 'react';
import type { DayChoice } from '../../../lib/coaching/bookingDays';
import { useRunAt } from '../../../ui/time/useRunAt';

/** A day and one of its times, until that has come. `preset` counts until the member chooses, and again when their day is over. */
export const useTimeChoice = (days: readonly DayChoice[], preset: string) => {
  const [choice, setChoice] = useState<{ day: string; time: string | null } | null>(null);
  const isOnOffer = days.some(({ key }) => key === choice?.day);
  useRunAt(choice?.time, () => setChoice(choice && { ...choice, time: null }));
  const day = isOnOffer && choice ? choice.day : preset;
  return {
    day,
    time: isOnOffer && choice ? choice.time : null,
    chooseDay: (key: string) => setChoice({ day: key, time: null }),
    chooseTime: (time: string) => setChoice({ day, time }),
  };
};
