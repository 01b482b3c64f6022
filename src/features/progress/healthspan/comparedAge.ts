import type { TextKey } from '../../../i18n/translate';

type ComparedAge = { text: TextKey; count: number; tone: 'neutral' | 'good' | 'bad' };

/** How an estimated age stands to the member's own. */
export const comparedAge = (estimate: number | null, age: number | null): ComparedAge | null => {
  if (estimate === null || age === null) return null;
  const years = Math.round(estimate - age);
  const count = Math.abs(years);
  if (years === 0) return { text: 'ui.progress.healthspan.sameAsAge', count, tone: 'neutral' };
  return years < 0
    ? { text: 'ui.progress.healthspan.yearsYounger', count, tone: 'good' }
    : { text: 'ui.progress.healthspan.yearsOlder', count, tone: 'bad' };
};
