import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { WeightUnit } from '../../../../lib/measures/weight';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Pill } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { type HistoryItem, metaLine, statusLabelOf } from './historyItems';

type HistoryRowProps = {
  item: HistoryItem;
  unit: WeightUnit;
  today: string;
  /** Chosen for the comparison. */
  selected: boolean;
  onPress: (item: HistoryItem) => void;
};

export const HistoryRow = memo(function HistoryRow({
  item,
  unit,
  today,
  selected,
  onPress,
}: HistoryRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  useTranslate();
  const status = statusLabelOf(item);
  const meta = metaLine(item, unit, today);
  // Without the day, one workout sounds like the other.
  return (
    <PressSurface
      aria-label={`${item.title}, ${status}`}
      selected={selected}
      onPress={() => onPress(item)}
      radius={radius.card}
      pressedOpacity={0.8}
      style={[styles.card, selected && styles.selected]}
      contentStyle={styles.row}
    >
      <Icon
        name={item.category === 'cardio' ? 'footprints' : 'dumbbell'}
        size={22}
        color={colors.warningText}
      />
      <View style={styles.lines}>
        <View style={styles.head}>
          <Text style={styles.title}>{item.title}</Text>
          <Pill label={status} tone={item.completed ? 'success' : 'warning'} />
        </View>
        <Text style={styles.meta}>{meta}</Text>
      </View>
    </PressSurface>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { borderWidth: 2, borderColor: 'transparent', backgroundColor: colors.surface },
    selected: { borderColor: colors.accent },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.md - 2 },
    lines: { flex: 1, gap: 2 },
    // The long line below may run under the pill.
    head: { flexDirection: 'row', gap: spacing.sm },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
  }),
);
