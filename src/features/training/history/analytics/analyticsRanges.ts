import type { AnalyticsRange } from '../../../../api/training/analytics';
import type { TextKey } from '../../../../i18n/translate';

export const ANALYTICS_RANGES = [
  {
    value: '1w',
    shortKey: 'ui.train.trainingAnalytics.range1wLabel',
    longKey: 'ui.train.trainingAnalytics.range1wLong',
    changeKey: 'ui.train.trainingAnalytics.range1wChange',
  },
  {
    value: '4w',
    shortKey: 'ui.train.trainingAnalytics.range4wLabel',
    longKey: 'ui.train.trainingAnalytics.range4wLong',
    changeKey: 'ui.train.trainingAnalytics.range4wChange',
  },
  {
    value: '12w',
    shortKey: 'ui.train.trainingAnalytics.range12wLabel',
    longKey: 'ui.train.trainingAnalytics.range12wLong',
    changeKey: 'ui.train.trainingAnalytics.range12wChange',
  },
  {
    value: '26w',
    shortKey: 'ui.train.trainingAnalytics.range26wLabel',
    longKey: 'ui.train.trainingAnalytics.range26wLong',
    changeKey: 'ui.train.trainingAnalytics.range26wChange',
  },
  {
    value: '52w',
    shortKey: 'ui.train.trainingAnalytics.range52wLabel',
    longKey: 'ui.train.trainingAnalytics.range52wLong',
    changeKey: 'ui.train.trainingAnalytics.range52wChange',
  },
] as const satisfies { value: AnalyticsRange; shortKey: TextKey; longKey: TextKey; changeKey: TextKey }[];

export type RangeChoice = (typeof ANALYTICS_RANGES)[number];

/** A month, as the member finds it on opening. */
export const FIRST_RANGE: RangeChoice = ANALYTICS_RANGES[1];
