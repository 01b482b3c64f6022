import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { roundToHundredths } from '../../../lib/roundToHundredths';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { PercentBar } from '../PercentBar';
import { EnergySplit } from './EnergySplit';
import { MicronutrientGroup } from './MicronutrientGroup';
import { FIBER_DAILY_VALUE_G, MICRONUTRIENTS } from './micronutrients';
import { formatNutrientAmount, type Nutrients, percentOfDaily } from './nutrientMaths';

type NutritionBreakdownProps = { numbers: Nutrients; note?: string; initiallyExpanded?: boolean };

/** What is in a meal or a day: energy and macros at a glance, vitamins and minerals on request. */
export function NutritionBreakdown({ numbers, note, initiallyExpanded = false }: NutritionBreakdownProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [expanded, setExpanded] = useState(initiallyExpanded);
  const known = MICRONUTRIENTS.filter(({ key }) => typeof numbers.micros?.[key] === 'number');
  const missing = MICRONUTRIENTS.length - known.length;
  const toggleLabel = known.length
    ? translate('ui.components.nutritionBreakdown.vitaminsAndMinerals', { count: known.length })
    : translate('ui.components.nutritionBreakdown.vitaminsAndMineralsNone');
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Heading>{translate('ui.components.nutritionBreakdown.title')}</Heading>
        <Text style={styles.energy}>
          {translate('ui.components.nutritionBreakdown.kcal', { value: roundToHundredths(numbers.calories) })}
        </Text>
      </View>
      <EnergySplit macros={numbers} />
      <Fibre grams={numbers.fiberG} />
      <PressSurface
        aria-label={toggleLabel}
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        radius={radius.sm}
        pressedOpacity={0.7}
        contentStyle={styles.toggle}
      >
        <Text style={styles.toggleLabel}>{toggleLabel}</Text>
        <View style={expanded && styles.turned}>
          <Icon name="chevron-down" size={18} color={colors.textSecondary} />
        </View>
      </PressSurface>
      {expanded && (
        <>
          <MicronutrientGroup group="vitamin" micros={numbers.micros} />
          <MicronutrientGroup group="mineral" micros={numbers.micros} />
          {known.length > 0 && missing > 0 && (
            <Text style={styles.small}>
              {translate('ui.components.nutritionBreakdown.someNotEstimated', { count: missing })}
            </Text>
          )}
        </>
      )}
      {note ? <Text style={styles.small}>{note}</Text> : null}
      <Text style={styles.small}>{translate('ui.components.nutritionBreakdown.footnote')}</Text>
    </Card>
  );
}

function Fibre({ grams }: { grams: number | null }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const percent = grams === null ? 0 : percentOfDaily(grams, FIBER_DAILY_VALUE_G);
  return (
    <View style={styles.fibre}>
      <View style={styles.line}>
        <Text style={styles.label}>{translate('ui.components.nutritionBreakdown.fibre')}</Text>
        <Text style={styles.value}>
          {grams === null
            ? translate('ui.components.nutritionBreakdown.notEstimated')
            : translate('ui.components.nutritionBreakdown.gramsOfDaily', {
                grams: formatNutrientAmount(grams),
                percent,
              })}
        </Text>
      </View>
      {grams !== null && <PercentBar percent={percent && Math.max(2, percent)} color={colors.success} />}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    energy: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 24, color: colors.textPrimary },
    fibre: { gap: 6 },
    label: { ...typography.label, color: colors.textPrimary },
    value: { ...typography.label, color: colors.textSecondary },
    toggle: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
      minHeight: touch.min,
    },
    toggleLabel: { ...typography.label, flexShrink: 1, color: colors.accentText },
    turned: { transform: [{ rotate: '180deg' }] },
    small: { ...typography.meta, color: colors.textMuted },
  }),
);
