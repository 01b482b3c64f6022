import { StyleSheet, type TextProps } from 'react-native';
import { themed, typography } from '../theme/theme';
import { Text } from './Text';

type ErrorTextProps = Pick<TextProps, 'aria-live' | 'onLayout'> & { text: string | null | undefined };

/** What went wrong, beside the control with which it did; nothing without words. "Polite" is what comes while typing. */
export function ErrorText({ text, ...props }: ErrorTextProps) {
  const styles = useStyles();
  return text ? (
    <Text role="alert" aria-live="assertive" {...props} style={styles.error}>
      {text}
    </Text>
  ) : null;
}

const useStyles = themed((colors) =>
  StyleSheet.create({ error: { ...typography.bodySmall, color: colors.dangerText } }),
);
