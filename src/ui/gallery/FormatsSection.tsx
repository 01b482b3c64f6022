import { StyleSheet, View } from 'react-native';
import { formatClock, formatMmSs, formatTimeOfDay } from '../../lib/dates/clockTimes';
import {
  formatClockTz,
  formatDayMonthYear,
  formatLongDate,
  formatScheduledStamp,
  formatStamp,
} from '../../lib/dates/englishDates';
import { agoShort, formatDayAndTime, timeAgo } from '../../lib/dates/timeAgo';
import { measuresIn, resolveUnits } from '../../lib/measures/measures';
import { formatRupees } from '../../lib/money';
import { Text } from '../text/Text';
import { fonts, spacing, themed, typography } from '../theme/theme';
import { Sample } from './Sample';

const NOW = new Date('2026-03-07T08:35:00.000Z');
const minutesAgo = (minutes: number) => new Date(NOW.getTime() - minutes * 60_000);

const metric = measuresIn(resolveUnits(null, 'metric'));
const imperial = measuresIn(resolveUnits(null, 'imperial'));

const tables = (): Record<string, [what: string, ...texts: string[]][]> => ({
  'Medicines and reminders, always in English': [
    ['formatClockTz', formatClockTz(NOW)],
    ['formatDayMonthYear', formatDayMonthYear(NOW)],
    ['formatStamp', formatStamp(NOW)],
    ['formatLongDate', formatLongDate(NOW)],
    ['formatScheduledStamp', formatScheduledStamp(NOW)],
  ],
  'In the language of the app or the phone': [
    ['formatTimeOfDay', formatTimeOfDay(NOW)],
    ['formatClock', formatClock('08:30')],
    ['formatMmSs', formatMmSs(65), formatMmSs(3600)],
    ['timeAgo', ...[0, 12, 190, 5000].map((minutes) => timeAgo(minutesAgo(minutes).toISOString(), NOW))],
    ['agoShort', ...[0, 12, 190, 5000].map((minutes) => agoShort(minutesAgo(minutes).getTime(), NOW))],
    ['formatDayAndTime', ...[60, 1500, 5000].map((minutes) => formatDayAndTime(minutesAgo(minutes), NOW))],
  ],
  formatRupees: [
    ['Whole', formatRupees(50_000), formatRupees(1_000_000_000)],
    ['With paise', formatRupees(12_345_678), formatRupees(5)],
    ['Nothing', formatRupees(0), formatRupees(0, { free: 'Free' })],
    ['Others', formatRupees(-50_000), formatRupees(99_900, { currency: 'USD' })],
  ],
  'useMeasureUnits, metric and imperial': [metric, imperial].flatMap((measures) => [
    [
      measures.isImperial ? 'Imperial' : 'Metric',
      measures.weightText(72.5),
      measures.heightText(175),
      `${measures.len(90)} ${measures.lenUnit}`,
      measures.distanceText(5000),
      measures.temperatureText(36.6),
      measures.waterText(250),
    ],
  ]),
});

export function FormatsSection() {
  const styles = useStyles();
  return Object.entries(tables()).map(([name, rows]) => (
    <Sample key={name} name={name}>
      {rows.map(([what, ...texts]) => (
        <View key={what} style={styles.row}>
          <Text style={styles.what}>{what}</Text>
          <View style={styles.texts}>
            {texts.map((text) => (
              <Text key={text} style={styles.text}>
                {text}
              </Text>
            ))}
          </View>
        </View>
      ))}
    </Sample>
  ));
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      gap: spacing.md,
      paddingVertical: spacing.xs,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    what: { ...typography.meta, flex: 2, color: colors.textSecondary },
    texts: { flex: 3, gap: 2 },
    text: { fontFamily: fonts.bodySemi, fontSize: 14 },
  }),
);
