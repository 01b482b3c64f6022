import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatNumber } from '../../../lib/formatNumber';
import { Card } from '../../../ui/cards/Card';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { ComplianceDot } from './ComplianceMarks';
import { complianceLabelKey, complianceTextColor } from './complianceLook';
import { BALANCE_BANDS, type MonthBalance } from './monthBalance';

type MonthBalanceCardProps = Pick<MonthBalance, 'counts' | 'averageCalories' | 'countedDays'>;

export function MonthBalanceCard({ counts, averageCalories, countedDays }: MonthBalanceCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <View style={styles.tiles}>
        {BALANCE_BANDS.map((band) => (
          <View key={band} accessible style={styles.tile}>
            <View style={styles.line}>
              <ComplianceDot band={band} />
              <ListName style={styles.label}>{translate(complianceLabelKey(band))}</ListName>
            </View>
            <Text style={[styles.count, { color: complianceTextColor(band, colors) }]}>
              {translate('ui.fuel.nutritionCalendar.daysCount', { count: counts[band] })}
            </Text>
          </View>
        ))}
      </View>
      {averageCalories !== null && (
        <Text style={styles.average}>
          {translate('ui.fuel.nutritionCalendar.averageDay', {
            value: formatNumber(Math.round(averageCalories)),
            count: countedDays,
          })}
        </Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    tile: {
      flexBasis: '40%',
      flexGrow: 1,
      gap: spacing.xs,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.background,
    },
    line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    label: { ...typography.meta, flexShrink: 1, color: colors.textSecondary },
    count: { fontFamily: fonts.displayBold, fontSize: 19, lineHeight: 26 },
    average: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
