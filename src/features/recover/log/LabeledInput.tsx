import { TextField } from '../../../ui/fields/TextField';
import { useTextScale } from '../../../ui/textScale';

/** Three to a row, until larger text needs more room. */
const NARROWEST = 84;

type LabeledInputProps = { label: string; unit: string; value: string; onChange: (text: string) => void };

/** A figure with its unit. */
export function LabeledInput({ label, unit, value, onChange }: LabeledInputProps) {
  const width = NARROWEST * useTextScale();
  return (
    <TextField
      // A scale such as 1-5 stays on one line.
      label={`${label} (${unit.replace('-', '\u2011')})`}
      accessibilityLabel={`${label} (${unit})`}
      placeholder="—"
      keyboardType="numeric"
      value={value}
      onChangeText={onChange}
      containerStyle={{ flexGrow: 1, flexShrink: 1, flexBasis: width, minWidth: 0 }}
    />
  );
}
