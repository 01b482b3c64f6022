// What members choose among in the assessment and later in the settings, in the order it is offered. Answers
// are stored and sent as these English words; `optionLabel` has them in the member's language.

export const GOAL_OPTIONS = [
  'Lose Weight',
  'Build Muscle',
  'Improve Endurance',
  'Stay Active',
  'Increase Flexibility',
  'Better Sleep',
  'Reduce Stress',
  'Sports Performance',
] as const;

export const TRAINING_LEVELS = ['beginner', 'intermediate', 'advanced'] as const;
export type TrainingLevel = (typeof TRAINING_LEVELS)[number];

export const SESSION_LENGTHS = [30, 45, 60, 90] as const;

export const DIETS = ['Vegetarian', 'Vegan', 'Non-Vegetarian', 'Eggetarian', 'Pescatarian', 'Jain'] as const;

export const ALLERGENS = [
  'Dairy',
  'Nuts',
  'Gluten',
  'Soy',
  'Eggs',
  'Shellfish',
  'Wheat',
  'Sesame',
  'None',
] as const;

export const MEDICAL_CONDITIONS = [
  'None',
  'Diabetes',
  'Hypertension',
  'Heart Condition',
  'Asthma',
  'Thyroid',
  'PCOS/PCOD',
  'Prefer not to say',
] as const;

/** Answers that say nothing about a member's health, and stand alone. */
export const EXCLUSIVE_CONDITIONS: readonly string[] = ['None', 'Prefer not to say'];

export const INJURIES = ['Head', 'Shoulders', 'Core/Back', 'Knees', 'Wrists', 'Ankles'] as const;

const toggleBeside = (exclusive: readonly string[]) => (current: readonly string[], value: string) => {
  const chosen = current.includes(value);
  if (exclusive.includes(value)) return chosen ? [] : [value];
  const others = current.filter((each) => each !== value && !exclusive.includes(each));
  return chosen ? others : [...others, value];
};

/** The list after a press on one of its options: an exclusive one and the others clear each other. */
export const toggleAllergen = toggleBeside(['None']);
export const toggleCondition = toggleBeside(EXCLUSIVE_CONDITIONS);
/** Where every answer can stand beside every other. */
export const toggleAnswer = toggleBeside([]);

export const isHeartCondition = (condition: string) => condition.toLowerCase() === 'heart condition';

type HealthSelections = { medicalConditions: readonly string[]; injuries: readonly string[] };

/** Whether the selections tell something about the member's health, which is used with consent only. */
export const needsHealthConsent = ({ medicalConditions, injuries }: HealthSelections) =>
  injuries.length > 0 || medicalConditions.some((condition) => !EXCLUSIVE_CONDITIONS.includes(condition));
