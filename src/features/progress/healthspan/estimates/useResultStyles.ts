import { StyleSheet } from 'react-native';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';

export const useResultStyles = themed((colors) =>
  StyleSheet.create({
    body: { ...typography.bodySmall, color: colors.textPrimary },
    strong: { fontFamily: fonts.bodyBold },
    warning: { ...typography.bodySmall, color: colors.warningText },
    figure: { ...typography.display, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    facts: { gap: spacing.xs },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  }),
);
