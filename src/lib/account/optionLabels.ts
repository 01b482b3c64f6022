import { type TextKey, translate } from '../../i18n/translate';
import {
  type ALLERGENS,
  DIETS,
  type GOAL_OPTIONS,
  type INJURIES,
  type MEDICAL_CONDITIONS,
} from './assessmentOptions';

type Option =
  | (typeof MEDICAL_CONDITIONS)[number]
  | (typeof INJURIES)[number]
  | (typeof DIETS)[number]
  | (typeof ALLERGENS)[number]
  | (typeof GOAL_OPTIONS)[number];

const OPTIONS: Record<Option, TextKey> = {
  None: 'ui.lib.optionLabels.none',
  Diabetes: 'ui.lib.optionLabels.diabetes',
  Hypertension: 'ui.lib.optionLabels.hypertension',
  'Heart Condition': 'ui.lib.optionLabels.heartCondition',
  Asthma: 'ui.lib.optionLabels.asthma',
  Thyroid: 'ui.lib.optionLabels.thyroid',
  'PCOS/PCOD': 'ui.lib.optionLabels.pcosPcod',
  'Prefer not to say': 'ui.lib.optionLabels.preferNotToSay',
  Head: 'ui.lib.optionLabels.head',
  Shoulders: 'ui.lib.optionLabels.shoulders',
  'Core/Back': 'ui.lib.optionLabels.coreBack',
  Knees: 'ui.lib.optionLabels.knees',
  Wrists: 'ui.lib.optionLabels.wrists',
  Ankles: 'ui.lib.optionLabels.ankles',
  Vegetarian: 'ui.lib.optionLabels.vegetarian',
  Vegan: 'ui.lib.optionLabels.vegan',
  'Non-Vegetarian': 'ui.lib.optionLabels.nonVegetarian',
  Eggetarian: 'ui.lib.optionLabels.eggetarian',
  Pescatarian: 'ui.lib.optionLabels.pescatarian',
  Jain: 'ui.lib.optionLabels.jain',
  Dairy: 'ui.lib.optionLabels.dairy',
  Nuts: 'ui.lib.optionLabels.nuts',
  Gluten: 'ui.lib.optionLabels.gluten',
  Soy: 'ui.lib.optionLabels.soy',
  Eggs: 'ui.lib.optionLabels.eggs',
  Shellfish: 'ui.lib.optionLabels.shellfish',
  Wheat: 'ui.lib.optionLabels.wheat',
  Sesame: 'ui.lib.optionLabels.sesame',
  'Lose Weight': 'ui.lib.optionLabels.loseWeight',
  'Build Muscle': 'ui.lib.optionLabels.buildMuscle',
  'Improve Endurance': 'ui.lib.optionLabels.improveEndurance',
  'Stay Active': 'ui.lib.optionLabels.stayActive',
  'Increase Flexibility': 'ui.lib.optionLabels.increaseFlexibility',
  'Better Sleep': 'ui.lib.optionLabels.betterSleep',
  'Reduce Stress': 'ui.lib.optionLabels.reduceStress',
  'Sports Performance': 'ui.lib.optionLabels.sportsPerformance',
};

const SERVICES: Record<string, TextKey> = {
  fitness: 'ui.lib.optionLabels.serviceFitness',
  nutrition: 'ui.lib.optionLabels.serviceNutrition',
};

/** The text of a stored word; one without a text stays as it is. */
// A map, because a plain object would also know words such as "constructor".
export const labelIn = (table: Record<string, TextKey>) => {
  const keys = new Map(Object.entries(table));
  return (value: string) => {
    const key = keys.get(value);
    return key ? translate(key) : value;
  };
};

/** A stored option in the member's language. */
export const optionLabel = labelIn(OPTIONS);

/** Lower case: it stands within a sentence. */
export const serviceTypeLabel = labelIn(SERVICES);

export const gymPrivacyFooter = () => translate('ui.lib.optionLabels.gymPrivacyFooter');

const DIET_SUBTITLES: Record<(typeof DIETS)[number], TextKey> = {
  Vegetarian: 'ui.lib.healthFoodOptions.vegetarianSubtitle',
  Vegan: 'ui.lib.healthFoodOptions.veganSubtitle',
  'Non-Vegetarian': 'ui.lib.healthFoodOptions.nonVegetarianSubtitle',
  Eggetarian: 'ui.lib.healthFoodOptions.eggetarianSubtitle',
  Pescatarian: 'ui.lib.healthFoodOptions.pescatarianSubtitle',
  Jain: 'ui.lib.healthFoodOptions.jainSubtitle',
};

export const DIET_TYPES = DIETS.map((value) => ({
  value,
  /** In the language of the moment it is read. */
  get subtitle() {
    return translate(DIET_SUBTITLES[value]);
  },
}));
