import { StyleSheet } from 'react-native';
import type { RecoveryTrendItem } from '../../../../api/health/recovery';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { CardHeader } from '../../../../ui/cards/CardHeader';
import { LineChart } from '../../../../ui/charts/LineChart';
import { useChartWidth } from '../../../../ui/charts/useChartWidth';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { FigureLine } from '../../cards/FigureLine';
import { nightInWords } from '../nightLabel';
import { periodStat, series } from '../statistics/periods';
import { changeText, type TrendMetric } from './trendTexts';

const TEXTS = {
  recovery: {
    about: 'ui.recover.recoveryTrends.aboutRecovery',
    empty: 'ui.recover.recoveryTrends.emptyRecovery',
  },
  sleep: { about: 'ui.recover.recoveryTrends.aboutSleep', empty: 'ui.recover.recoveryTrends.emptySleep' },
  hrv: { about: 'ui.recover.recoveryTrends.aboutHrv', empty: 'ui.recover.recoveryTrends.emptyHrv' },
  rhr: { about: 'ui.recover.recoveryTrends.aboutRhr', empty: 'ui.recover.recoveryTrends.emptyRhr' },
  stress: { about: 'ui.recover.recoveryTrends.aboutStress', empty: 'ui.recover.recoveryTrends.emptyStress' },
} as const;

type TrendMetricCardProps = {
  metric: TrendMetric;
  items: RecoveryTrendItem[];
  days: number;
  today: string;
  /** In place of what would have to be entered. */
  whyNone?: string | null;
  onOpenSleep?: () => void;
};

export function TrendMetricCard({ metric, items, days, today, whyNone, onOpenSleep }: TrendMetricCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const width = useChartWidth();
  const { key, icon, color, labelKey, pick, format } = metric;
  const label = translate(labelKey);
  const stat = periodStat(items, pick, days, today);
  const change = changeText(stat, days === 7 ? 'week' : '30 days', translate);
  const points = series(items, pick, days, today);
  const rounded = (value: number) => (key === 'sleep' ? Math.round(value * 10) / 10 : Math.round(value));
  return (
    <Card style={styles.card}>
      <CardHeader
        icon={icon}
        iconColor={color}
        title={label}
        end={
          onOpenSleep && (
            <TextLink label={translate('ui.recover.recoveryTrends.sleepDetails')} onPress={onOpenSleep} />
          )
        }
      />
      {stat ? (
        <>
          <FigureLine
            figure={format(stat.avg)}
            note={translate('ui.recover.recoveryTrends.averageOver', { count: stat.n })}
          />
          {change && <Text style={styles.change}>{change}</Text>}
          {points.length > 1 && (
            <LineChart
              data={points.map(({ date, value }) => ({
                label: nightInWords(date, { day: 'numeric', month: 'short' }),
                value: rounded(value),
              }))}
              width={width}
              height={130}
              color={color}
              fromZero={false}
              accessibilityLabel={translate('ui.recover.recoveryTrends.perDayA11y', { label })}
            />
          )}
          <Text style={styles.note}>{translate(TEXTS[key].about)}</Text>
        </>
      ) : (
        <Text style={styles.note}>{whyNone ?? translate(TEXTS[key].empty)}</Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    change: { ...typography.label, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
