import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatLongDate } from '../../../lib/dates/englishDates';
import { TextInput } from '../../../ui/fields/TextInput';
import { ErrorText } from '../../../ui/text/ErrorText';
import { SentenceWithPart } from '../../../ui/text/SentenceWithPart';
import { Text } from '../../../ui/text/Text';
import { countOf, daysError } from './dateRange';
import { useRangeStyles } from './rangeStyles';
import { endDateFromDays } from './reminderDates';

type DaysFieldProps = { startDate: string; today: string; days: string; onType: (text: string) => void };

/** For how many days, and which day is the last. */
export function DaysField({ startDate, today, days, onType }: DaysFieldProps) {
  const styles = useRangeStyles();
  const translate = useTranslate();
  const count = countOf(days);
  return (
    <>
      <View style={styles.daysRow}>
        <TextInput
          aria-label={translate('ui.components.reminderDateRange.numberOfDays')}
          aria-invalid={!count}
          value={days}
          onChangeText={onType}
          maxLength={3}
          keyboardType="number-pad"
          selectTextOnFocus
          style={[styles.days, !count && styles.wrongDays]}
        />
        <Text style={styles.unit}>
          {translate('ui.components.reminderDateRange.dayUnit', { count: count ?? 2 })}
        </Text>
      </View>
      {count ? (
        <LastDay isFromToday={startDate === today} date={endDateFromDays(startDate, count)} />
      ) : (
        <ErrorText text={`${daysError()}.`} />
      )}
    </>
  );
}

function LastDay({ isFromToday, date }: { isFromToday: boolean; date: string }) {
  const styles = useRangeStyles();
  const translate = useTranslate();
  const lastDay = formatLongDate(`${date}T12:00:00`);
  return (
    <SentenceWithPart style={styles.note} part={lastDay} partStyle={styles.lastDay}>
      {translate(
        isFromToday
          ? 'ui.components.reminderDateRange.countingToday'
          : 'ui.components.reminderDateRange.countingStartDay',
        { date: lastDay },
      )}
    </SentenceWithPart>
  );
}
