import type { translate as Translate } from '../../i18n/translate';
import { WARMUP_SCHEME } from '../../lib/warmUpScheme';

export type LearnMoreTopic = 'warmups' | 'supersets';

export type LearnMoreContent = {
  title: string;
  description: string;
  /** Labels are unique within a topic. */
  facts: { label: string; value: string }[];
  calculation?: { label: string; text: string };
  note?: string;
};

/** Made anew at each reading, with the numbers that the app goes by at that moment. */
export const LEARN_MORE: Record<LearnMoreTopic, (translate: typeof Translate) => LearnMoreContent> = {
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
};
