import type { EquipmentContext } from '../../../api/account/onboarding';
import { type TextKey, translate } from '../../../i18n/translate';
import { labelIn, optionLabel } from '../../../lib/account/optionLabels';
import { capitalized } from '../../../lib/capitalized';
import { isWeekday } from '../../../lib/dates/weekdays';
import { TRAINING_LEVEL_LABEL } from '../../../lib/training/trainingLevel';
import type { OnboardingWizardState } from './wizard/wizardState';

export type SummaryRow = { label: string; value: string };

const EQUIPMENT: Record<EquipmentContext, TextKey> = {
  full_gym: 'ui.onboarding.assessmentSummary.equipmentFullGym',
  home_dumbbells_bands: 'ui.onboarding.assessmentSummary.equipmentHomeDumbbells',
  home_bodyweight_only: 'ui.onboarding.assessmentSummary.equipmentHomeBodyweight',
  none_travel: 'ui.onboarding.assessmentSummary.equipmentNoneTravel',
};

// A draft may come from an older version of the app, with codes that this one doesn't know.
const equipmentLabel = labelIn(EQUIPMENT);

const options = (values: readonly string[]) => values.map(optionLabel).join(', ');

const scheduleText = (state: OnboardingWizardState) => {
  const { trainingDaysPerWeek: days, preferredTrainingDays, sessionLengthMinutes: minutes } = state;
  return [
    days !== undefined && translate('ui.onboarding.assessmentSummary.daysPerWeek', { count: days }),
    preferredTrainingDays
      .map((day) =>
        isWeekday(day) ? translate(`ui.onboarding.assessmentSummary.day${capitalized(day)}`) : day,
      )
      .join(', '),
    minutes !== undefined && translate('ui.onboarding.assessmentSummary.minSessions', { minutes }),
  ]
    .filter(Boolean)
    .join(' · ');
};

const baselineText = ({ bodyFatPercent, waistCm, hipsCm }: OnboardingWizardState) =>
  (
    [
      ['ui.onboarding.assessmentSummary.bodyFat', bodyFatPercent],
      ['ui.onboarding.assessmentSummary.waist', waistCm],
      ['ui.onboarding.assessmentSummary.hips', hipsCm],
    ] as const
  )
    .flatMap(([key, value]) => (value === undefined ? [] : translate(key, { value })))
    .join(' · ');

/** How the member wants to train and eat, as it will be sent. */
export const preferenceRows = (state: OnboardingWizardState): SummaryRow[] => {
  const { goals, trainingLevel, equipmentContext, dietType, allergens } = state;
  const notSet = translate('onboarding.summary.notSet');
  const baseline = baselineText(state);
  const rows: [TextKey, string | undefined][] = [
    ['onboarding.summary.goals', options(goals) || translate('onboarding.summary.noneSelected')],
    ['onboarding.summary.experience', trainingLevel ? TRAINING_LEVEL_LABEL[trainingLevel] : notSet],
    ['onboarding.summary.schedule', scheduleText(state) || notSet],
    ['onboarding.summary.equipment', equipmentContext ? equipmentLabel(equipmentContext) : notSet],
    ['onboarding.summary.diet', dietType ? optionLabel(dietType) : notSet],
    ['onboarding.summary.allergens', options(allergens)],
    ['onboarding.summary.baseline', baseline],
  ];
  return rows.flatMap(([label, value]) => (value ? { label: translate(label), value } : []));
};

/** The health answers, and what they mean for the plan. */
export const safetySummary = ({
  medicalConditions,
  injuries,
  healthDataSkipped,
}: OnboardingWizardState): { rows: SummaryRow[]; note: string } => {
  const rows = [
    { label: translate('onboarding.summary.medicalConditions'), value: options(medicalConditions) },
    { label: translate('onboarding.summary.injuries'), value: options(injuries) },
  ].filter(({ value }) => value);
  if (rows.length) return { rows, note: translate('ui.onboarding.assessmentSummary.medicalDisclaimer') };
  const note = translate(
    healthDataSkipped ? 'ui.onboarding.assessmentSummary.healthSkipped' : 'onboarding.summary.noneReported',
  );
  return { rows, note };
};
