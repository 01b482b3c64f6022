import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { WEEKDAY_KEYS, type Weekday } from '../../../lib/dates/weekdays';
import { RoundChoices } from '../../../ui/fields/RoundChoices';

type DayButtonsProps = { days: readonly Weekday[]; onToggle: (day: Weekday) => void };

export function DayButtons({ days, onToggle }: DayButtonsProps) {
  const translate = useTranslate();
  const choices = WEEKDAY_KEYS.map((day) => ({
    value: day,
    letter: translate(`ui.train.workoutSettings.letter${capitalized(day)}`),
    name: translate(`ui.train.workoutSettings.day${capitalized(day)}`),
  }));
  return <RoundChoices choices={choices} chosen={days} onToggle={onToggle} />;
}
