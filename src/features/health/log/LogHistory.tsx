import { StyleSheet, View } from 'react-native';
import type { RecoveryHistory } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { dateInWords } from '../../../lib/dates/dateInWords';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { Fact, Facts } from '../cards/Facts';
import { entryFigures } from './entryFigures';

const withUnit = (value: number | null, unit = '') => (value === null ? '—' : `${value}${unit}`);

/** What the member has written down so far. */
export function LogHistory({ history: { rangeDays, averages, logs } }: { history: RecoveryHistory }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <Card style={styles.card}>
        <CardHeader title={translate('recover.averages', { days: rangeDays })} />
        <Facts>
          <Fact
            capitals
            label={translate('recover.metrics.restingHr')}
            value={withUnit(averages.restingHeartRate, ' bpm')}
          />
          <Fact
            capitals
            label={translate('recover.metrics.sleep')}
            value={withUnit(averages.sleepHours, ` ${translate('recover.metrics.hours')}`)}
          />
          <Fact capitals label={translate('recover.metrics.hrv')} value={withUnit(averages.hrvMs, ' ms')} />
          <Fact capitals label={translate('recover.metrics.soreness')} value={withUnit(averages.soreness)} />
          <Fact capitals label={translate('recover.metrics.energy')} value={withUnit(averages.energyLevel)} />
          {/* Else the last two would share the whole row. */}
          <View />
        </Facts>
      </Card>
      {logs.length > 0 && (
        <Card style={styles.card}>
          <CardHeader title={translate('recover.recent')} />
          {logs.map((entry) => (
            <View key={entry.id} style={styles.entry}>
              <Text style={styles.date}>{dateInWords(entry.date, { month: 'short', day: 'numeric' })}</Text>
              <Text style={styles.figures}>{entryFigures(entry)}</Text>
            </View>
          ))}
        </Card>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    entry: { flexDirection: 'row', gap: 12 },
    date: { ...typography.label, color: colors.textPrimary },
    figures: { ...typography.bodySmall, flex: 1, color: colors.textSecondary, textAlign: 'right' },
  }),
);
