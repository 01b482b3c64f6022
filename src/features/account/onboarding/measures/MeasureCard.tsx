import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { useRepeatWhileHeld } from '../../../../ui/buttons/useRepeatWhileHeld';
import { Card } from '../../../../ui/cards/Card';
import { Eyebrow } from '../../../../ui/cards/Eyebrow';
import { tabKeys } from '../../../../ui/fields/tabKeys';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';

type MeasureCardProps<Unit extends string> = {
  label: string;
  units: readonly { value: Unit; label: string }[];
  unit: Unit;
  onUnitChange: (unit: Unit) => void;
  hint: string;
  onStep: (direction: 1 | -1) => void;
  /** The fields of the value. */
  children: ReactNode;
};

/** A body measure that can be typed or stepped, in the unit the member knows it in. */
export const MeasureCard = <Unit extends string>({
  label,
  units,
  unit,
  onUnitChange,
  hint,
  onStep,
  children,
}: MeasureCardProps<Unit>) => {
  const styles = useStyles();
  const translate = useTranslate();
  const less = useRepeatWhileHeld(() => onStep(-1));
  const more = useRepeatWhileHeld(() => onStep(1));
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Eyebrow>{label}</Eyebrow>
        <View role="tablist" aria-label={label} {...tabKeys} style={styles.units}>
          {units.map((each) => {
            const selected = each.value === unit;
            return (
              <PressSurface
                key={each.value}
                role="tab"
                aria-label={translate('ui.components.aboutYouParts.unitA11y', { label, unit: each.label })}
                selected={selected}
                onPress={() => onUnitChange(each.value)}
                hitSlop={(touch.min - UNIT_HEIGHT) / 2}
                radius={radius.sm}
                ringOffset={0}
                pressedOpacity={0.85}
                style={selected && styles.selectedUnit}
                contentStyle={styles.unit}
              >
                <Text style={[styles.unitLabel, selected && styles.selectedUnitLabel]}>{each.label}</Text>
              </PressSurface>
            );
          })}
        </View>
      </View>
      <View style={styles.value}>
        <IconButton
          icon="minus"
          accessibilityLabel={translate('ui.components.aboutYouParts.decrease', { label })}
          size={44}
          {...less}
        />
        <View style={styles.fields}>{children}</View>
        <IconButton
          icon="plus"
          accessibilityLabel={translate('ui.components.aboutYouParts.increase', { label })}
          size={44}
          {...more}
        />
      </View>
      <Text style={styles.hint}>{hint}</Text>
    </Card>
  );
};

const UNIT_HEIGHT = 36;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    units: { flexDirection: 'row', borderRadius: radius.sm, backgroundColor: colors.surfaceHigh },
    unit: {
      minWidth: 52,
      minHeight: UNIT_HEIGHT,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.sm,
    },
    selectedUnit: { backgroundColor: colors.accent },
    unitLabel: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.textSecondary },
    selectedUnitLabel: { color: colors.textOnAccent },
    value: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    fields: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'baseline',
      justifyContent: 'center',
      columnGap: spacing.md,
    },
    hint: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
  }),
);
