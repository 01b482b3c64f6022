import { StyleSheet } from 'react-native';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

export const useRangeStyles = themed((colors) =>
  StyleSheet.create({
    column: { gap: spacing.sm },
    label: { ...typography.label, color: colors.textSecondary },
    note: { ...typography.bodySmall, color: colors.textSecondary },
    warning: { ...typography.bodySmall, color: colors.warningText },
    lastDay: { fontFamily: fonts.bodyBold, color: colors.accentText },
    daysRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    days: {
      // A browser would leave the word behind it no room.
      flexShrink: 1,
      minWidth: 88,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderRadius: radius.xs,
      borderColor: colors.outline,
      fontFamily: fonts.bodySemi,
      fontSize: 18,
      textAlign: 'center',
    },
    wrongDays: { borderColor: colors.error },
    unit: { ...typography.body, flexShrink: 0, color: colors.textPrimary },
  }),
);
