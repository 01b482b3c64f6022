import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { WeightUnit } from '../../../../lib/measures/weight';
import { MeasureInput } from '../../../../ui/fields/MeasureInput';
import {
  cleanDecimal,
  possibleWeight,
  steppedWeight,
  typedWeight,
  weightRangeText,
  weightText,
} from './bodyMeasures';
import { MeasureCard } from './MeasureCard';
import { useTypedTexts } from './useTypedTexts';

const UNITS = [
  { value: 'kg', label: 'KG' },
  { value: 'lb', label: 'LBS' },
] as const;

type WeightCardProps = { valueKg: number | undefined; onChange: (kg: number | undefined) => void };

export const WeightCard = ({ valueKg, onChange }: WeightCardProps) => {
  const translate = useTranslate();
  const [unit, setUnit] = useState<WeightUnit>('kg');
  const { typed, setTyped, leave, focusProps } = useTypedTexts<string>(() =>
    onChange(possibleWeight(valueKg)),
  );
  return (
    <MeasureCard
      label={translate('ui.components.aboutYouParts.weight')}
      units={UNITS}
      unit={unit}
      onUnitChange={(next) => {
        leave();
        Keyboard.dismiss();
        setUnit(next);
      }}
      hint={translate('ui.components.aboutYouParts.weightHint', { range: weightRangeText(unit) })}
      onStep={(direction) => {
        setTyped(null);
        onChange(steppedWeight(valueKg, unit, direction));
      }}
    >
      <MeasureInput
        {...focusProps}
        value={typed ?? weightText(valueKg, unit)}
        onChangeText={(text) => {
          const cleaned = cleanDecimal(text);
          setTyped(cleaned);
          onChange(typedWeight(cleaned, unit));
        }}
        inputMode="decimal"
        maxLength={5}
        placeholder={translate('ui.components.aboutYouParts.example', { value: unit === 'kg' ? 70 : 154 })}
        suffix={unit}
        accessibilityLabel={translate(
          unit === 'kg'
            ? 'ui.components.aboutYouParts.weightInKilograms'
            : 'ui.components.aboutYouParts.weightInPounds',
        )}
      />
    </MeasureCard>
  );
};
