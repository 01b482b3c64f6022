import type { ProgressInsights } from '../../../src/api/progress/progress';
import { healthConsent } from '../../health/healthConsent';
import { recoveryCard, sleepCard } from './healthCards';
import type { Known } from './insight';
import { strengthCard } from './strengthCard';
import { goalCard, plateauCard } from './weightCards';

const DISCLAIMER =
  'Insights follow fixed rules over your own logs. They are for information only, not medical advice.';

export const progressInsights = (known: Known): ProgressInsights => {
  // Whoever took this consent back was told that insights from their health stop.
  const ofHealth = healthConsent(known.db, known.member.id) === 'withdrawn' ? [] : [recoveryCard, sleepCard];
  const insights = [goalCard, plateauCard, strengthCard, ...ofHealth];
  return { cards: insights.flatMap((insight) => insight(known) ?? []), disclaimer: DISCLAIMER };
};
