import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TrainingAnalytics } from '../../../../api/training/analytics';
import { useTranslate } from '../../../../i18n/useTranslate';
import { kgToDisplay, type WeightUnit } from '../../../../lib/measures/weight';
import { Card } from '../../../../ui/cards/Card';
import { LineChart } from '../../../../ui/charts/LineChart';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { layout, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import type { RangeChoice } from './analyticsRanges';

type VolumeCardProps = { figures: TrainingAnalytics; range: RangeChoice; unit: WeightUnit };

/** What was lifted each week, against the time before. */
export function VolumeCard({ figures, range, unit }: VolumeCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  const { totalSets, volumeChangePercent: change, weeks } = figures;
  return (
    <View style={styles.section}>
      <View style={styles.header}>
        <Heading>{translate('ui.train.trainingAnalytics.volumeHeading', { unit })}</Heading>
        {change !== null && (
          <Text style={[styles.change, { color: change >= 0 ? colors.successText : colors.dangerText }]}>
            {translate(range.changeKey, { change: change >= 0 ? `+${change}` : change })}
          </Text>
        )}
      </View>
      <Card>
        {totalSets === 0 ? (
          <Text style={styles.text}>{translate('ui.train.trainingAnalytics.noSets')}</Text>
        ) : (
          <LineChart
            data={weeks.map(({ volumeKg }, index) => ({
              label: translate('ui.train.trainingAnalytics.weekLabel', { n: index + 1 }),
              value: Math.round(kgToDisplay(volumeKg, unit)),
            }))}
            width={Math.min(width, layout.maxContentWidth) - 4 * spacing.md}
            height={150}
            color={colors.accent}
            accessibilityLabel={translate('ui.train.trainingAnalytics.chartA11y', {
              unit,
              range: translate(range.longKey),
            })}
          />
        )}
      </Card>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.sm },
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    change: { ...typography.meta },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
