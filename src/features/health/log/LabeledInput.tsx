import { TextField, type TextFieldProps } from '../../../ui/fields/TextField';
import { useWordScale } from '../../../ui/theme/textScale';

/** Three to a row, until larger text needs more room. */
const NARROWEST = 84;

type LabeledInputProps = Omit<TextFieldProps, 'onChange'> & {
  unit: string;
  onChange: (text: string) => void;
};

/** A figure with its unit. */
export function LabeledInput({ label, unit, onChange, ...field }: LabeledInputProps) {
  const width = NARROWEST * useWordScale();
  return (
    <TextField
      {...field}
      // A scale such as 1-5 stays on one line.
      label={`${label} (${unit.replace('-', '\u2011')})`}
      accessibilityLabel={`${label} (${unit})`}
      placeholder="—"
      keyboardType="decimal-pad"
      onChangeText={onChange}
      containerStyle={{ flexGrow: 1, flexShrink: 1, flexBasis: width, minWidth: 0 }}
    />
  );
}
