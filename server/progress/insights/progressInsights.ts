import type { ProgressInsights } from '../../../src/api/progress/progress';
import { mayUseHealth } from '../../health/healthConsent';
import { recoveryCard, sleepCard } from './healthCards';
import type { Known } from './insight';
import { strengthCard } from './strengthCard';
import { goalCard, plateauCard } from './weightCards';

const DISCLAIMER =
  'Insights follow fixed rules over your own logs. They are for information only, not medical advice.';

export const progressInsights = (known: Known): ProgressInsights => {
  const insights = mayUseHealth(known.db, known.member.id)
    ? [goalCard, plateauCard, strengthCard, recoveryCard, sleepCard]
    : [strengthCard];
  return { cards: insights.flatMap((insight) => insight(known) ?? []), disclaimer: DISCLAIMER };
};
