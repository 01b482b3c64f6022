import { cachedNutritionTargets } from '../../api/nutrition/cachedNutritionTargets';
import type { NormalizedNutritionTargets } from '../../api/nutrition/normalizeNutritionTargets';
import type { translate as Translate } from '../../i18n/translate';
import { REQUEST_REPLY_HOURS } from '../../lib/coaching/requestReplyHours';
import { PORTION_GUIDE } from '../../lib/nutrition/portionGuide';
import { HARD_EFFORT_RPE, MAX_PER_DAY } from '../../lib/suggestions/dailySuggestions';
import { HISTORY_DAYS } from '../../lib/suggestions/decisions';
import {
  LIGHT_WEEK_COOLDOWN_DAYS,
  LIGHT_WEEK_HARD_WEEKS,
  LIGHT_WEEK_MIN_SESSIONS,
} from '../../lib/suggestions/lightWeek';
import { WARMUP_SCHEME } from '../../lib/training/warmUpScheme';

export type LearnMoreTopic =
  | 'food_estimates'
  | 'daily_targets'
  | 'daily_review'
  | 'insights'
  | 'warmups'
  | 'supersets'
  | 'coach_requests';

type LearnMoreContent = {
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
      note: [
        !targets.setByCoach && translate('ui.lib.learnMore.dailyTargetsForWhom'),
        translate('ui.lib.learnMore.dailyTargetsNote'),
      ]
        .filter(Boolean)
        .join(' '),
    };
  },
  daily_review: (translate) => ({
    title: translate('ui.lib.learnMore.dailyReviewTitle'),
    description: translate('ui.lib.learnMore.dailyReviewDescription'),
    facts: [
      {
        label: translate('ui.lib.learnMore.atMostLabel'),
        value: translate('ui.lib.learnMore.atMostValue', { max: MAX_PER_DAY }),
      },
      {
        label: translate('ui.lib.learnMore.goLighterLabel'),
        value: translate('ui.lib.learnMore.goLighterValue', { rpe: HARD_EFFORT_RPE }),
      },
      {
        label: translate('ui.lib.learnMore.lighterWeekLabel'),
        value: translate('ui.lib.learnMore.lighterWeekValue', {
          weeks: LIGHT_WEEK_HARD_WEEKS,
          sessions: LIGHT_WEEK_MIN_SESSIONS,
        }),
      },
      { label: translate('ui.lib.learnMore.skipLabel'), value: translate('ui.lib.learnMore.skipValue') },
      {
        label: translate('ui.lib.learnMore.lighterWeekAgainLabel'),
        value: translate('ui.lib.learnMore.lighterWeekAgainValue', { days: LIGHT_WEEK_COOLDOWN_DAYS }),
      },
    ],
    note: translate('ui.lib.learnMore.dailyReviewNote', { days: HISTORY_DAYS }),
  }),
  insights: (translate) => ({
    title: translate('ui.lib.learnMore.insightsTitle'),
    description: translate('ui.lib.learnMore.insightsDescription'),
    facts: [
      {
        label: translate('ui.lib.learnMore.strengthLabel'),
        value: translate('ui.lib.learnMore.strengthValue'),
      },
      {
        label: translate('ui.lib.learnMore.weightTrendLabel'),
        value: translate('ui.lib.learnMore.weightTrendValue'),
      },
      { label: translate('ui.lib.learnMore.sleepLabel'), value: translate('ui.lib.learnMore.sleepValue') },
      {
        label: translate('ui.lib.learnMore.recoveryTipLabel'),
        value: translate('ui.lib.learnMore.recoveryTipValue'),
      },
    ],
    note: translate('ui.lib.learnMore.insightsNote'),
  }),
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
