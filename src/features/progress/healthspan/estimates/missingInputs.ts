import type { FitnessInput, HeartInput } from '../../../../api/progress/healthspan';
import type { TextKey } from '../../../../i18n/translate';
import type { IconName } from '../../../../ui/Icon';
import type { Way } from '../useWays';

type MissingInput = { icon: IconName; label: TextKey; way: Way; isAnswered?: true };

const INPUTS: Record<FitnessInput | HeartInput, MissingInput> = {
  age: { icon: 'calendar', label: 'ui.progress.healthspan.missingDateOfBirth', way: 'profile' },
  sex: { icon: 'user', label: 'ui.progress.healthspan.missingSex', way: 'profile' },
  waist: { icon: 'ruler', label: 'ui.progress.healthspan.missingWaist', way: 'tape' },
  resting_hr: { icon: 'heart', label: 'ui.progress.healthspan.missingRestingHr', way: 'recoveryLog' },
  activity: { icon: 'activity', label: 'ui.progress.healthspan.missingActivity', way: 'answers' },
  blood_pressure: {
    icon: 'heart-pulse',
    label: 'ui.progress.healthspan.missingBpReading',
    way: 'bloodPressure',
  },
  height_weight: { icon: 'scale', label: 'ui.progress.healthspan.missingHeightWeight', way: 'profile' },
  smoking: { icon: 'wind', label: 'ui.progress.healthspan.smoking', way: 'answers' },
  bp_medication: { icon: 'pill', label: 'ui.progress.healthspan.bpMedicine', way: 'answers' },
  health_answers: {
    icon: 'shield-check',
    label: 'ui.progress.healthspan.missingHealthConditions',
    way: 'conditions',
  },
};

/** Whoever is neither a woman nor a man has said so already. */
const OTHER_SEX: MissingInput = {
  ...INPUTS.sex,
  label: 'ui.progress.healthspan.sexUnknownToModels',
  isAnswered: true,
};

/**
 * Those that this version knows: a newer server may ask for more. Whom the models don't know is asked for nothing, as no entry
 * would bring an estimate.
 */
export const missingInputs = (
  names: readonly (FitnessInput | HeartInput)[],
  sex: string | null,
): (MissingInput & { name: string })[] =>
  sex === 'other' && names.includes('sex')
    ? [{ name: 'sex', ...OTHER_SEX }]
    : names.flatMap((name) => (Object.hasOwn(INPUTS, name) ? [{ name, ...INPUTS[name] }] : []));
