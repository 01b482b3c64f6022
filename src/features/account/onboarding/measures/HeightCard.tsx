import { useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatFeetInches, HEIGHT_RANGE_CM } from '../../../../lib/measures/measures';
import { MeasureInput } from '../../../../ui/fields/MeasureInput';
import {
  cleanWhole,
  type HeightTexts,
  type HeightUnit,
  heightTexts,
  possibleHeight,
  steppedHeight,
  typedHeight,
} from './bodyMeasures';
import { MeasureCard } from './MeasureCard';
import { useTypedTexts } from './useTypedTexts';

const UNITS = [
  { value: 'cm', label: 'CM' },
  { value: 'ft', label: 'FT' },
] as const;

type HeightCardProps = { valueCm: number | undefined; onChange: (cm: number | undefined) => void };

export const HeightCard = ({ valueCm, onChange }: HeightCardProps) => {
  const translate = useTranslate();
  const [unit, setUnit] = useState<HeightUnit>('cm');
  const { typed, setTyped, leave, focusProps } = useTypedTexts<HeightTexts>(() =>
    onChange(possibleHeight(valueCm)),
  );
  const inchesField = useRef<TextInput>(null);

  const texts = typed ?? heightTexts(valueCm);
  const field = (part: keyof HeightTexts) => ({
    ...focusProps,
    value: texts[part],
    onChangeText: (text: string) => {
      const next = { ...texts, [part]: cleanWhole(text) };
      setTyped(next);
      onChange(typedHeight(next, unit));
    },
    inputMode: 'numeric' as const,
  });

  const { min, max } = HEIGHT_RANGE_CM;
  const range =
    unit === 'cm'
      ? `${min}–${max} cm`
      : translate('ui.components.aboutYouParts.heightRangeFeet', {
          from: formatFeetInches(min),
          to: formatFeetInches(max),
        });
  return (
    <MeasureCard
      label={translate('ui.components.aboutYouParts.height')}
      units={UNITS}
      unit={unit}
      onUnitChange={(next) => {
        leave();
        Keyboard.dismiss();
        setUnit(next);
      }}
      hint={translate('ui.components.aboutYouParts.heightHint', { range })}
      onStep={(direction) => {
        setTyped(null);
        onChange(steppedHeight(valueCm, unit, direction));
      }}
    >
      {unit === 'cm' ? (
        <MeasureInput
          {...field('cm')}
          maxLength={3}
          placeholder={translate('ui.components.aboutYouParts.example', { value: 170 })}
          suffix="cm"
          accessibilityLabel={translate('ui.components.aboutYouParts.heightInCentimetres')}
        />
      ) : (
        <>
          <MeasureInput
            {...field('feet')}
            maxLength={1}
            placeholder="–"
            suffix="ft"
            accessibilityLabel={translate('ui.components.aboutYouParts.heightFeet')}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => inchesField.current?.focus()}
          />
          <MeasureInput
            {...field('inches')}
            ref={inchesField}
            maxLength={2}
            placeholder="–"
            suffix="in"
            accessibilityLabel={translate('ui.components.aboutYouParts.heightInches')}
          />
        </>
      )}
    </MeasureCard>
  );
};
