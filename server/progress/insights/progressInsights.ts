import type { InsightCard, ProgressInsights } from '../../../src/api/progress/progress';
import { mayUseHealth, sinceWithdrawn } from '../../health/healthConsent';
import { recoveryCard, sleepCard } from './healthCards';
import type { Known } from './insight';
import { strengthCard } from './strengthCard';
import { goalCard, plateauCard } from './weightCards';

const DISCLAIMER =
  'Insights follow fixed rules over your own logs. They are for information only, not medical advice.';

const withoutHealth = (): InsightCard => ({
  id: 'without_health',
  kind: 'recovery_tip',
  title: 'Only from your workouts',
  body: sinceWithdrawn('insights look at your workouts alone'),
  tone: 'neutral',
});

export const progressInsights = (known: Known): ProgressInsights => {
  const insights = mayUseHealth(known.db, known.member.id)
    ? [goalCard, plateauCard, strengthCard, recoveryCard, sleepCard]
    : [strengthCard, withoutHealth];
  return { cards: insights.flatMap((insight) => insight(known) ?? []), disclaimer: DISCLAIMER };
};
