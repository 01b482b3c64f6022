import { StyleSheet } from 'react-native';
import { fonts, spacing, themed, touch, typography } from '../../../ui/theme/theme';

/** The rows of water and medicine stand below each other. */
export const useReminderRowStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs, minHeight: touch.min },
    lines: { flex: 1, gap: 2 },
    name: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
