import { useTranslate } from '../../i18n/useTranslate';
import { SHORT_ENGLISH_MONTHS } from '../../lib/dates/englishNames';
import { useRunningValue } from './useRunningValue';
import { WheelColumn } from './WheelColumn';
import { WheelPanel } from './WheelPanel';
import { dateRows, stepDate } from './wheelValues';

type DateWheelProps = {
  /** A date as YYYY-MM-DD. */
  value: string;
  onChange: (date: string) => void;
};

export function DateWheel({ value, onChange }: DateWheelProps) {
  const translate = useTranslate();
  const change = useRunningValue(value, onChange);
  const { day, month, year } = dateRows(value, (number) =>
    translate(`ui.components.wheelPicker.month${SHORT_ENGLISH_MONTHS[number - 1]!}`),
  );
  return (
    <WheelPanel>
      <WheelColumn
        {...day}
        label={translate('ui.components.wheelPicker.day')}
        width={56}
        onStep={(direction) => change((date) => stepDate(date, 'day', direction))}
      />
      <WheelColumn
        {...month}
        label={translate('ui.components.wheelPicker.month')}
        width={72}
        onStep={(direction) => change((date) => stepDate(date, 'month', direction))}
      />
      <WheelColumn
        {...year}
        label={translate('ui.components.wheelPicker.year')}
        width={72}
        onStep={(direction) => change((date) => stepDate(date, 'year', direction))}
      />
    </WheelPanel>
  );
}
