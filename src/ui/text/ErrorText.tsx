import { StyleSheet } from 'react-native';
import { themed, typography } from '../theme/theme';
import { Text } from './Text';

/** What went wrong, beside the control with which it did; nothing without words. */
export function ErrorText({ text }: { text: string | null | undefined }) {
  const styles = useStyles();
  return text ? (
    <Text role="alert" aria-live="assertive" style={styles.error}>
      {text}
    </Text>
  ) : null;
}

const useStyles = themed((colors) =>
  StyleSheet.create({ error: { ...typography.bodySmall, color: colors.dangerText } }),
);
