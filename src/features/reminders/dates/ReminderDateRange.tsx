import { useState } from 'react';
import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { SegmentedControl } from '../../../ui/fields/SegmentedControl';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { DateRow } from './DateRow';
import { DaysField } from './DaysField';
import {
  countOf,
  type DateRange,
  type EndMode,
  FIRST_DAYS,
  orderError,
  withDays,
  withEnd,
  withMode,
  withStart,
} from './dateRange';
import { useRangeStyles } from './rangeStyles';
import { daysInclusive } from './reminderDates';

type ReminderDateRangeProps = {
  startDate: string;
  endDate: string | null;
  onChange: (range: DateRange) => void;
  /** For what happens on one day. */
  startOnly?: boolean;
  startLabel?: string;
};

/** When a schedule begins and how it ends. The form holds the dates; only how they are given is kept here. */
export function ReminderDateRange({
  startDate,
  endDate,
  onChange,
  startOnly = false,
  startLabel,
}: ReminderDateRangeProps) {
  const styles = useRangeStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const [mode, setMode] = useState<EndMode>(endDate ? 'date' : 'none');
  const [days, setDays] = useState(() => {
    const count = endDate ? daysInclusive(startDate, endDate) : 0;
    return String(count > 0 ? count : FIRST_DAYS);
  });
  const [openWheel, setOpenWheel] = useState<'start' | 'end' | null>(null);
  const toggle = (wheel: 'start' | 'end') => setOpenWheel(openWheel === wheel ? null : wheel);
  const ends = translate('ui.components.reminderDateRange.ends');
  const hasPassed = !startOnly && mode !== 'none' && endDate !== null && endDate < today;

  const choose = (next: EndMode) => {
    const count = next === 'days' && !countOf(days) ? String(FIRST_DAYS) : days;
    setMode(next);
    setDays(count);
    setOpenWheel(null);
    onChange(withMode(next, { startDate, endDate, days: count }));
  };
  const type = (text: string) => {
    const typed = text.replace(/\D/g, '').slice(0, 3);
    setDays(typed);
    onChange(withDays(startDate, typed));
  };

  return (
    <View style={styles.column}>
      <DateRow
        label={startLabel ?? translate('ui.components.reminderDateRange.starts')}
        date={startDate}
        isOpen={openWheel === 'start'}
        onToggle={() => toggle('start')}
        onChange={(date) => onChange(withStart(date, { mode: startOnly ? 'none' : mode, days, endDate }))}
      />
      {!startOnly && (
        <>
          <Text style={styles.label}>{ends}</Text>
          <SegmentedControl
            options={[
              { value: 'none', label: translate('ui.components.reminderDateRange.noEnd') },
              { value: 'date', label: translate('ui.components.reminderDateRange.endDate') },
              { value: 'days', label: translate('ui.components.reminderDateRange.days') },
            ]}
            value={mode}
            onChange={choose}
          />
          {mode === 'date' && endDate && (
            <>
              <DateRow
                label={ends}
                date={endDate}
                isOpen={openWheel === 'end'}
                onToggle={() => toggle('end')}
                onChange={(date) => onChange(withEnd(startDate, date))}
              />
              {endDate < startDate ? (
                <ErrorText text={`${orderError()}.`} />
              ) : (
                <Text style={styles.note}>
                  {translate('ui.components.reminderDateRange.daysIncluded', {
                    count: daysInclusive(startDate, endDate),
                  })}
                </Text>
              )}
            </>
          )}
          {mode === 'days' && <DaysField startDate={startDate} today={today} days={days} onType={type} />}
          {hasPassed && (
            <Text style={styles.warning}>{translate('ui.components.reminderDateRange.endPassed')}</Text>
          )}
        </>
      )}
    </View>
  );
}
