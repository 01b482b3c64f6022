import { StyleSheet } from 'react-native';
import { fonts, restOfLine, spacing, themed, typography } from '../../../ui/theme/theme';

export const useReviewStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.body, color: colors.textSecondary },
    note: { ...typography.bodySmall, color: colors.textMuted },
    rows: { gap: spacing.md },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    label: { ...typography.bodySmall, color: colors.textSecondary },
    value: {
      fontFamily: fonts.bodySemi,
      fontSize: 14,
      lineHeight: 20,
      ...restOfLine,
      textAlign: 'right',
      color: colors.textPrimary,
    },
    buttons: { gap: spacing.sm },
    link: { alignItems: 'flex-start', marginVertical: spacing.md },
  }),
);
