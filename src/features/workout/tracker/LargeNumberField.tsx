import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { NumberBox, type NumberBoxProps } from '../sets/NumberBox';

type LargeNumberFieldProps = NumberBoxProps & { caption: string; hint?: string };

export function LargeNumberField({ caption, hint, ...box }: LargeNumberFieldProps) {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      <Text style={styles.caption}>{caption}</Text>
      <NumberBox {...box} height={72} />
      {/* A blank line keeps both fields level. */}
      <Text style={styles.hint}>{hint ?? ' '}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { flex: 1, minWidth: 0, gap: spacing.xs },
    caption: { ...typography.caption, color: colors.textSecondary },
    hint: { ...typography.meta, color: colors.textSecondary },
  }),
);
