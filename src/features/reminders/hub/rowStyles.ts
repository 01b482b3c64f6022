import { StyleSheet } from 'react-native';
import { radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

/** What the rows of medicines and those of other reminders have in common. */
export const useRowStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    press: { flex: 1, minHeight: touch.min },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: spacing.sm },
    tile: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
    lines: { flex: 1, gap: 2 },
    title: { ...typography.h3, color: colors.textPrimary },
    detail: { ...typography.bodySmall, color: colors.textSecondary },
    dates: { ...typography.bodySmall, color: colors.textMuted },
    ended: { color: colors.warningText },
  }),
);
