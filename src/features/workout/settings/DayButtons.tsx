import { useTranslate } from '../../../i18n/useTranslate';
import { dayName, WEEKDAY_KEYS, type Weekday } from '../../../lib/dates/weekdays';
import { RoundChoices } from '../../../ui/fields/RoundChoices';

type DayButtonsProps = { days: readonly Weekday[]; onToggle: (day: Weekday) => void };

export function DayButtons({ days, onToggle }: DayButtonsProps) {
  const translate = useTranslate();
  const choices = WEEKDAY_KEYS.map((day) => ({
    value: day,
    letter: translate(`ui.train.workoutSettings.letter${dayName(day)}`),
    name: translate(`ui.train.workoutSettings.day${dayName(day)}`),
  }));
  return <RoundChoices choices={choices} chosen={days} onToggle={onToggle} />;
}
