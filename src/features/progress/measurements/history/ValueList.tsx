import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { measureDateInYear } from '../measurementTexts';

const FEW = 4;

/** Newest first; the older ones on demand. */
export function ValueList({ rows }: { rows: { at: string; text: string }[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isWhole, setIsWhole] = useState(false);
  return (
    <Card style={styles.card}>
      {(isWhole ? rows : rows.slice(0, FEW)).map(({ at, text }, index) => (
        <View key={at} style={[styles.row, index > 0 && styles.divided]}>
          <Text style={styles.date}>{measureDateInYear(at, 'day')}</Text>
          <Text style={styles.value}>{text}</Text>
        </View>
      ))}
      {rows.length > FEW && (
        <View style={styles.divided}>
          <PressSurface
            aria-expanded={isWhole}
            onPress={() => setIsWhole(!isWhole)}
            radius={radius.sm}
            ringOffset={-2}
            pressedOpacity={0.7}
            contentStyle={styles.toggle}
          >
            <Text style={styles.toggleLabel}>
              {isWhole
                ? translate('ui.components.measurementPartSheet.showFewer')
                : translate('ui.components.measurementPartSheet.seeAll', { n: rows.length })}
            </Text>
          </PressSurface>
        </View>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { paddingVertical: 0 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.md,
      minHeight: 44,
    },
    divided: { borderTopWidth: 1, borderColor: colors.border },
    date: { ...typography.bodySmall, color: colors.textSecondary },
    value: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    toggle: { minHeight: touch.min, justifyContent: 'center' },
    toggleLabel: { ...typography.label, color: colors.accentText },
  }),
);
