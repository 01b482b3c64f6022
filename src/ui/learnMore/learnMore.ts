import { cachedNutritionTargets } from '../../api/nutrition/cachedNutritionTargets';
import type { NormalizedNutritionTargets } from '../../api/nutrition/normalizeNutritionTargets';
import type { translate as Translate } from '../../i18n/translate';
import { REQUEST_REPLY_HOURS } from '../../lib/coaching/requestReplyHours';
import { PORTION_GUIDE } from '../../lib/nutrition/portionGuide';
import { WARMUP_SCHEME } from '../../lib/training/warmUpScheme';

export type LearnMoreTopic = 'food_estimates' | 'daily_targets' | 'warmups' | 'supersets' | 'coach_requests';

export type LearnMoreContent = {
  title: string;
  description: string;
  /** Labels are unique within a topic. */
  facts: { label: string; value: string }[];
  calculation?: { label: string; text: string };
  note?: string;
};

const whoseTargets = (
  { setByCoach, coachName, isDefault }: NormalizedNutritionTargets,
  translate: typeof Translate,
) => {
  if (coachName) return translate('coachPlan.targetsLearnMoreCoach', { coach: coachName });
  if (setByCoach) return translate('coachPlan.targetsLearnMoreYourCoach');
  return translate(
    isDefault ? 'ui.lib.learnMore.dailyTargetsDescription' : 'ui.lib.learnMore.dailyTargetsOwnDescription',
  );
};

/** Made anew at each reading, with the numbers that the app goes by at that moment. */
export const LEARN_MORE: Record<LearnMoreTopic, (translate: typeof Translate) => LearnMoreContent> = {
  food_estimates: (translate) => ({
    title: translate('ui.lib.learnMore.foodEstimatesTitle'),
    description: translate('ui.lib.learnMore.foodEstimatesDescription'),
    facts: PORTION_GUIDE.map(({ labelKey, value }) => ({ label: translate(labelKey), value })),
    calculation: {
      label: translate('ui.lib.learnMore.foodEstimatesCalcLabel'),
      text: translate('ui.lib.learnMore.foodEstimatesCalcText'),
    },
    note: translate('ui.lib.learnMore.foodEstimatesNote'),
  }),
  daily_targets: (translate) => {
    const targets = cachedNutritionTargets();
    return {
      title: translate('ui.lib.learnMore.dailyTargetsTitle'),
      description: whoseTargets(targets, translate),
      facts: [
        {
          label: translate('ui.lib.learnMore.caloriesLabel'),
          value: `${targets.calories.toLocaleString('en-IN')} kcal`,
        },
        { label: translate('ui.lib.learnMore.proteinLabel'), value: `${targets.proteinG} g` },
        { label: translate('ui.lib.learnMore.carbsLabel'), value: `${targets.carbsG} g` },
        { label: translate('ui.lib.learnMore.fatLabel'), value: `${targets.fatG} g` },
      ],
      calculation: {
        label: translate('ui.lib.learnMore.dailyTargetsCalcLabel'),
        text: translate('ui.lib.learnMore.dailyTargetsCalcText'),
      },
      note: translate('ui.lib.learnMore.dailyTargetsNote'),
    };
  },
  warmups: (translate) => ({
    title: translate('ui.lib.learnMore.warmupsTitle'),
    description: translate('ui.lib.learnMore.warmupsDescription'),
    facts: WARMUP_SCHEME.map(({ pct, reps }, index) => ({
      label: translate('ui.lib.learnMore.warmupLabel', { n: index + 1 }),
      value: translate('ui.lib.learnMore.warmupValue', { pct: Math.round(pct * 100), reps }),
    })),
    calculation: {
      label: translate('ui.lib.learnMore.roundingLabel'),
      text: translate('ui.lib.learnMore.roundingText'),
    },
    note: translate('ui.lib.learnMore.warmupsNote'),
  }),
  supersets: (translate) => ({
    title: translate('ui.lib.learnMore.supersetsTitle'),
    description: translate('ui.lib.learnMore.supersetsDescription'),
    facts: [
      {
        label: translate('ui.lib.learnMore.orderLabel'),
        value: translate('ui.lib.learnMore.orderValue'),
      },
      { label: translate('ui.lib.learnMore.restLabel'), value: translate('ui.lib.learnMore.restValue') },
      {
        label: translate('ui.lib.learnMore.whenDoneLabel'),
        value: translate('ui.lib.learnMore.whenDoneValue'),
      },
      { label: translate('ui.lib.learnMore.undoLabel'), value: translate('ui.lib.learnMore.undoValue') },
    ],
  }),
  coach_requests: (translate) => ({
    title: translate('ui.lib.learnMore.coachRequestsTitle'),
    description: translate('ui.lib.learnMore.coachRequestsDescription'),
    facts: [
      {
        label: translate('ui.lib.learnMore.requestLabel'),
        value: translate('ui.lib.learnMore.requestValue'),
      },
      {
        label: translate('ui.lib.learnMore.replyLabel'),
        value: translate('ui.lib.learnMore.replyValue', { hours: REQUEST_REPLY_HOURS }),
      },
      { label: translate('ui.lib.learnMore.payLabel'), value: translate('ui.lib.learnMore.payValue') },
      { label: translate('ui.lib.learnMore.bookedLabel'), value: translate('ui.lib.learnMore.bookedValue') },
    ],
    note: translate('ui.lib.learnMore.coachRequestsNote'),
  }),
};
