import { useTranslate } from '../../i18n/useTranslate';
import { CheckboxField } from '../../ui/fields/CheckboxField';
import { Text } from '../../ui/text/Text';
import { themed, typography } from '../../ui/theme/theme';

type SaveMealTickProps = { checked: boolean; onChange: (checked: boolean) => void };

/** Keeps a meal for logging it again with one tap. */
export function SaveMealTick({ checked, onChange }: SaveMealTickProps) {
  const labelStyle = useLabelStyle();
  const label = useTranslate()('ui.fuel.logMeal.saveToSaved');
  return (
    <CheckboxField checked={checked} onChange={onChange} label={label}>
      <Text style={labelStyle}>{label}</Text>
    </CheckboxField>
  );
}

const useLabelStyle = themed((colors) => ({
  ...typography.label,
  lineHeight: 24,
  color: colors.textPrimary,
}));
