import { useTranslate } from '../../../i18n/useTranslate';
import type { Weekday } from '../../../lib/dates/weekdays';
import { RoundChoices } from '../../../ui/fields/RoundChoices';

const DAYS = [
  { day: 'mon', letter: 'ui.train.workoutSettings.letterMon', name: 'ui.train.workoutSettings.dayMon' },
  { day: 'tue', letter: 'ui.train.workoutSettings.letterTue', name: 'ui.train.workoutSettings.dayTue' },
  { day: 'wed', letter: 'ui.train.workoutSettings.letterWed', name: 'ui.train.workoutSettings.dayWed' },
  { day: 'thu', letter: 'ui.train.workoutSettings.letterThu', name: 'ui.train.workoutSettings.dayThu' },
  { day: 'fri', letter: 'ui.train.workoutSettings.letterFri', name: 'ui.train.workoutSettings.dayFri' },
  { day: 'sat', letter: 'ui.train.workoutSettings.letterSat', name: 'ui.train.workoutSettings.daySat' },
  { day: 'sun', letter: 'ui.train.workoutSettings.letterSun', name: 'ui.train.workoutSettings.daySun' },
] as const;

type DayButtonsProps = { days: readonly Weekday[]; onToggle: (day: Weekday) => void };

export function DayButtons({ days, onToggle }: DayButtonsProps) {
  const translate = useTranslate();
  const choices = DAYS.map(({ day, letter, name }) => ({
    value: day,
    letter: translate(letter),
    name: translate(name),
  }));
  return <RoundChoices choices={choices} chosen={days} onToggle={onToggle} />;
}
