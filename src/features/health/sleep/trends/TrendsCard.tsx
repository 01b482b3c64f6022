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
import { changeText, useTrendMetrics } from './trendTexts';

const DAYS = 7;

type TrendsCardProps = { items: RecoveryTrendItem[]; today: string; onOpen: () => void };

export function TrendsCard({ items, today, onOpen }: TrendsCardProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const styles = useStyles();
  const rows = useTrendMetrics().map((metric) => {
    const stat = periodStat(items, metric.pick, DAYS, today);
    const value = stat ? metric.format(stat.avg) : '—';
    return {
      metric,
      label: translate(metric.labelKey),
      value,
      average: stat ? translate('ui.recover.recoverySections.avg', { value }) : value,
      change: changeText(stat, 'week', translate),
      line: series(items, metric.pick, DAYS, today).map(({ value }) => value),
    };
  });
  return (
    <CardButton
      label={translate('ui.recover.recoverySections.trendsCardA11y')}
      spokenHint={rows
        .map(({ label, average, change }) => [label, average, change].filter(Boolean).join(', '))
        .join('. ')}
      onPress={onOpen}
    >
      <CardHeader
        icon="trending-up"
        iconColor={colors.accentText}
        title={translate('ui.recover.recoverySections.trends')}
        note={translate('ui.recover.recoverySections.last7Days')}
        opens
      />
      {rows.map(({ metric: { key, icon, color }, label, value, average, change, line }) => (
        <View key={key} style={styles.row}>
          <Icon name={icon} size={18} color={color} />
          <View style={styles.lines}>
            <Text style={styles.label}>{label}</Text>
            <SentenceWithPart style={styles.average} part={value} partStyle={styles.value}>
              {average}
            </SentenceWithPart>
            {change && <Text style={styles.small}>{change}</Text>}
          </View>
          <Sparkline values={line} color={color} />
        </View>
      ))}
    </CardButton>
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
