import type { TextKey } from '../../i18n/translate';
import { useTranslate } from '../../i18n/useTranslate';
import { useRunningValue } from './useRunningValue';
import { WheelColumn } from './WheelColumn';
import { WheelPanel } from './WheelPanel';
import { dateRows, stepDate } from './wheelValues';

export type DateWheelProps = {
  /** A date as YYYY-MM-DD. */
  value: string;
  onChange: (date: string) => void;
};

const MONTHS = [
  'ui.components.wheelPicker.monthJan',
  'ui.components.wheelPicker.monthFeb',
  'ui.components.wheelPicker.monthMar',
  'ui.components.wheelPicker.monthApr',
  'ui.components.wheelPicker.monthMay',
  'ui.components.wheelPicker.monthJun',
  'ui.components.wheelPicker.monthJul',
  'ui.components.wheelPicker.monthAug',
  'ui.components.wheelPicker.monthSep',
  'ui.components.wheelPicker.monthOct',
  'ui.components.wheelPicker.monthNov',
  'ui.components.wheelPicker.monthDec',
] satisfies TextKey[];

export function DateWheel({ value, onChange }: DateWheelProps) {
  const translate = useTranslate();
  const change = useRunningValue(value, onChange);
  const { day, month, year } = dateRows(value, (number) => translate(MONTHS[number - 1]!));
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
