import { StyleSheet, View } from 'react-native';
import type { RecoveryTrendItem } from '../../../../api/health/recovery';
import { useTranslate } from '../../../../i18n/useTranslate';
import { CardButton } from '../../../../ui/cards/CardButton';
import { CardHeader } from '../../../../ui/cards/CardHeader';
import { Icon } from '../../../../ui/Icon';
import { SentenceWithPart } from '../../../../ui/text/SentenceWithPart';
import { Text } from '../../../../ui/text/Text';
import { fonts, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { Sparkline } from '../charts/Sparkline';
import { periodStat, series } from '../statistics/periods';
import { changeText, type TrendMetric, useTrendMetrics } from './trendTexts';

const DAYS = 7;

type TrendsCardProps = { items: RecoveryTrendItem[]; today: string; onOpen: () => void };

export function TrendsCard({ items, today, onOpen }: TrendsCardProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const metrics = useTrendMetrics();
  return (
    <CardButton label={translate('ui.recover.recoverySections.trendsCardA11y')} onPress={onOpen}>
      <CardHeader
        icon="trending-up"
        iconColor={colors.accentText}
        title={translate('ui.recover.recoverySections.trends')}
        note={translate('ui.recover.recoverySections.last7Days')}
        opens
      />
      {metrics.map((metric) => (
        <TrendRow key={metric.key} metric={metric} items={items} today={today} />
      ))}
    </CardButton>
  );
}

type TrendRowProps = { metric: TrendMetric; items: RecoveryTrendItem[]; today: string };

function TrendRow({ metric: { icon, color, labelKey, pick, format }, items, today }: TrendRowProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const stat = periodStat(items, pick, DAYS, today);
  const value = stat ? format(stat.avg) : '—';
  const change = changeText(stat, 'week', translate);
  return (
    <View style={styles.row}>
      <Icon name={icon} size={18} color={color} />
      <View style={styles.lines}>
        <Text style={styles.label}>{translate(labelKey)}</Text>
        <SentenceWithPart style={styles.average} part={value} partStyle={styles.value}>
          {stat ? translate('ui.recover.recoverySections.avg', { value }) : value}
        </SentenceWithPart>
        {change && <Text style={styles.small}>{change}</Text>}
      </View>
      <Sparkline values={series(items, pick, DAYS, today).map(({ value }) => value)} color={color} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    lines: { flex: 1 },
    label: { ...typography.meta, color: colors.textSecondary },
    average: { ...typography.meta, fontFamily: fonts.body, lineHeight: 22, color: colors.textMuted },
    value: { fontFamily: fonts.bodySemi, fontSize: 16, color: colors.textPrimary },
    small: { ...typography.meta, fontFamily: fonts.body, color: colors.textMuted },
  }),
);
