import { StyleSheet, View } from 'react-native';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { TextInput, type TextInputProps } from '../../../ui/fields/TextInput';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

type LargeNumberFieldProps = {
  caption: string;
  label: string;
  unit?: string;
  hint?: string;
  keyboardType: TextInputProps['keyboardType'];
  value: string;
  onChange: (text: string) => void;
};

export function LargeNumberField({
  caption,
  label,
  unit,
  hint,
  keyboardType,
  value,
  onChange,
}: LargeNumberFieldProps) {
  const styles = useStyles();
  return (
    <View style={styles.column}>
      <Text style={styles.caption}>{caption}</Text>
      <View style={styles.field}>
        <TextInput
          aria-label={label}
          value={value}
          onChangeText={onChange}
          keyboardType={keyboardType}
          placeholder="—"
          selectTextOnFocus
          maxFontSizeMultiplier={1.2}
          style={styles.input}
        />
        {unit && <Text style={styles.unit}>{unit}</Text>}
      </View>
      {/* A blank line keeps both fields level. */}
      <Text style={styles.hint}>{hint ?? ' '}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { flex: 1, minWidth: 0, gap: spacing.xs },
    caption: { ...typography.caption, color: colors.textSecondary },
    field: {
      flexDirection: 'row',
      alignItems: 'baseline',
      minHeight: 72,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: colors.outline,
      borderRadius: radius.large,
    },
    input: {
      flex: 1,
      minWidth: 0,
      height: 70,
      paddingVertical: 0,
      textAlign: 'center',
      fontFamily: fonts.mono,
      fontSize: 34,
      fontVariant: ['tabular-nums'],
      ...withoutOutline,
    },
    unit: { fontFamily: fonts.bodyMedium, fontSize: 15, color: colors.textSecondary },
    hint: { ...typography.meta, color: colors.textSecondary },
  }),
);
