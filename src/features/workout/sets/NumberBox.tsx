import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { TextInput, type TextInputProps } from '../../../ui/fields/TextInput';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed } from '../../../ui/theme/theme';

export type NumberBoxProps = {
  label: string;
  unit?: string;
  keyboardType: TextInputProps['keyboardType'];
  value: string;
  onType: (text: string) => void;
};

/** Weight or repetitions of a set, to be read at arm's length. */
export function NumberBox({
  label,
  unit,
  keyboardType,
  value,
  onType,
  height,
  style,
}: NumberBoxProps & { height: number; style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  return (
    <View style={[styles.box, { minHeight: height }, style]}>
      <TextInput
        aria-label={label}
        value={value}
        onChangeText={onType}
        keyboardType={keyboardType}
        placeholder="—"
        selectTextOnFocus
        maxFontSizeMultiplier={1.2}
        style={[styles.input, { height: height - 2 * BORDER }]}
      />
      {unit && <Text style={styles.unit}>{unit}</Text>}
    </View>
  );
}

const BORDER = 1;

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'baseline',
      // As little as leaves room for 102.5 kg in large text.
      paddingHorizontal: 8,
      borderRadius: radius.large,
      borderWidth: BORDER,
      borderColor: colors.outline,
    },
    input: {
      flex: 1,
      minWidth: 0,
      paddingVertical: 0,
      textAlign: 'center',
      fontFamily: fonts.mono,
      fontSize: 34,
      fontVariant: ['tabular-nums'],
      ...withoutOutline,
    },
    unit: { fontFamily: fonts.bodyMedium, fontSize: 15, color: colors.textSecondary },
  }),
);
