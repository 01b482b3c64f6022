import { MEDICAL_CONDITIONS, toggleCondition } from '../../../lib/account/assessmentOptions';
import { optionLabel } from '../../../lib/account/optionLabels';
import { OptionRow } from '../../../ui/fields/OptionRow';

type ConditionRowsProps = { chosen: readonly string[]; onChange: (chosen: string[]) => void };

export function ConditionRows({ chosen, onChange }: ConditionRowsProps) {
  const names = chosen.map((condition) => condition.toLowerCase());
  return MEDICAL_CONDITIONS.map((condition) => (
    <OptionRow
      key={condition}
      dense
      trailing="checkbox"
      accessibilityRole="checkbox"
      title={optionLabel(condition)}
      selected={names.includes(condition.toLowerCase())}
      onPress={() => onChange(toggleCondition(chosen, condition))}
    />
  ));
}
