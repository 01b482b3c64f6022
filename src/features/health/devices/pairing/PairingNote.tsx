import { StyleSheet, View } from 'react-native';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';

export function PairingNote({ title, text, centered }: { title?: string; text: string; centered?: boolean }) {
  const styles = useStyles();
  const align = centered && styles.centered;
  return (
    <View style={styles.note}>
      {title && (
        <Heading size="h2" style={align}>
          {title}
        </Heading>
      )}
      <Text style={[styles.text, align]}>{text}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { gap: spacing.xs },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    centered: { textAlign: 'center' },
  }),
);
