import { StyleSheet } from 'react-native';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';

export const useAdviceStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    status: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    statusText: { flex: 1, fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20 },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    choices: { gap: spacing.sm },
    buttons: { gap: 12 },
  }),
);
