import type { AnalyticsRange } from '../../../../api/training/analytics';
import type { TextKey } from '../../../../i18n/translate';

export const ANALYTICS_RANGES = [
  {
    value: '1w',
    shortKey: 'ui.train.trainingAnalytics.range1wLabel',
    longKey: 'ui.train.trainingAnalytics.range1wLong',
    periodKey: 'ui.train.trainingAnalytics.range1wPeriod',
  },
  {
    value: '4w',
    shortKey: 'ui.train.trainingAnalytics.range4wLabel',
    longKey: 'ui.train.trainingAnalytics.range4wLong',
    periodKey: 'ui.train.trainingAnalytics.range4wPeriod',
  },
  {
    value: '12w',
    shortKey: 'ui.train.trainingAnalytics.range12wLabel',
    longKey: 'ui.train.trainingAnalytics.range12wLong',
    periodKey: 'ui.train.trainingAnalytics.range12wPeriod',
  },
  {
    value: '26w',
    shortKey: 'ui.train.trainingAnalytics.range26wLabel',
    longKey: 'ui.train.trainingAnalytics.range26wLong',
    periodKey: 'ui.train.trainingAnalytics.range26wPeriod',
  },
  {
    value: '52w',
    shortKey: 'ui.train.trainingAnalytics.range52wLabel',
    longKey: 'ui.train.trainingAnalytics.range52wLong',
    periodKey: 'ui.train.trainingAnalytics.range52wPeriod',
  },
] as const satisfies { value: AnalyticsRange; shortKey: TextKey; longKey: TextKey; periodKey: TextKey }[];

export type RangeChoice = (typeof ANALYTICS_RANGES)[number];

/** A month, as the member finds it on opening. */
export const FIRST_RANGE: RangeChoice = ANALYTICS_RANGES[1];
