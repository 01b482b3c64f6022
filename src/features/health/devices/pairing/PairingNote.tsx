import { StyleSheet, View } from 'react-native';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';

export function PairingNote({ title, text, centered }: { title?: string; text: string; centered?: boolean }) {
  const styles = useStyles();
  const align = centered && styles.centered;
  return (
    <View style={styles.note}>
      {title && (
        <Text role="heading" aria-level={2} style={[styles.title, align]}>
          {title}
        </Text>
      )}
      <Text style={[styles.text, align]}>{text}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { gap: spacing.xs },
    title: { ...typography.h2, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    centered: { textAlign: 'center' },
  }),
);
