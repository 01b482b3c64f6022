import type { OnboardingProfile } from '../../../api/account/onboarding';
import { translate } from '../../../i18n/translate';
import { cmToFeetInches, HEIGHT_RANGE_CM, inToCm, WEIGHT_RANGE_KG } from '../../../lib/measures/measures';
import { kgToDisplay, toStoredKg, type WeightUnit } from '../../../lib/measures/weight';
import { roundToTenths } from '../../../lib/roundToTenths';
import { readDecimal } from '../../../lib/typedNumbers';
import { clock } from '../../../platform/clock';
import { typedKg } from '../answers/typedKg';
import { toDobString, validateDobParts } from '../onboarding/measures/birthDate';
import { isoToDmy, splitDmy } from './typedBirthDate';

export type BodyUnits = { heightUnit: 'cm' | 'ft'; weightUnit: WeightUnit };

/** What stands in the fields. `height` holds the feet where the member counts in feet and inches. */
export type BodyTexts = { birthDate: string; height: string; inches: string; weight: string };

export const NO_TEXTS: BodyTexts = { birthDate: '', height: '', inches: '', weight: '' };

type BodyAnswers = Partial<Pick<OnboardingProfile, 'dateOfBirth' | 'heightCm' | 'weightKg'>>;

const isWithin = (value: number, { min, max }: { min: number; max: number }) => value >= min && value <= max;

export const bodyTexts = (
  { dateOfBirth, heightCm, weightKg }: BodyAnswers,
  { heightUnit, weightUnit }: BodyUnits,
): BodyTexts => {
  const texts = { ...NO_TEXTS, birthDate: isoToDmy(dateOfBirth) };
  if (heightCm && heightUnit === 'ft') {
    const { ft, inch } = cmToFeetInches(heightCm);
    Object.assign(texts, { height: String(ft), inches: String(inch) });
  } else if (heightCm) {
    texts.height = String(roundToTenths(heightCm));
  }
  if (weightKg) texts.weight = String(kgToDisplay(weightKg, weightUnit));
  return texts;
};

/** NaN where no number was typed. */
const typedCm = ({ height, inches }: BodyTexts, unit: BodyUnits['heightUnit']) => {
  const typed = readDecimal(height) ?? Number.NaN;
  return unit === 'ft' ? inToCm(typed * 12 + (readDecimal(inches) ?? 0)) : typed;
};

/**
 * What is to be saved of the texts, or what is wrong with the first that can't be. An emptied field leaves the answer as it
 * is, and so does one that nobody touched: read back from feet or pounds it would drift, and another phone may have
 * changed it.
 */
export const readBodyTexts = (
  texts: BodyTexts,
  filled: BodyTexts,
  { heightUnit, weightUnit }: BodyUnits,
  now = clock.now(),
): { answers: BodyAnswers } | { error: string } => {
  const { birthDate, height, inches, weight } = texts;
  const answers: BodyAnswers = {};
  if (birthDate.trim() && birthDate !== filled.birthDate) {
    const parts = splitDmy(birthDate);
    if (!parts) return { error: translate('ui.more.editProfile.errorDob') };
    const { day, month, year } = parts;
    const fault = validateDobParts(day, month, year, now);
    if (fault) return { error: `${fault}.` };
    answers.dateOfBirth = toDobString(day, month, year);
  }
  if (height.trim() && (height !== filled.height || inches !== filled.inches)) {
    const cm = typedCm(texts, heightUnit);
    if (!isWithin(cm, HEIGHT_RANGE_CM)) {
      return { error: translate('ui.more.editProfile.errorHeight', HEIGHT_RANGE_CM) };
    }
    answers.heightCm = roundToTenths(cm);
  }
  if (weight.trim() && weight !== filled.weight) {
    const kg = typedKg(weight, weightUnit);
    if (!isWithin(kg, WEIGHT_RANGE_KG)) {
      return { error: translate('ui.more.editProfile.errorWeight', WEIGHT_RANGE_KG) };
    }
    answers.weightKg = toStoredKg(kg);
  }
  return { answers };
};
