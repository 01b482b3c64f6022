import type { OnboardingProfile } from '../../../api/account/onboarding';
import { setupItems } from './setupItems';

const ANSWERS: Partial<OnboardingProfile> = {
  goals: ['Stay Active'],
  heightCm: 0,
  weightKg: 64,
  dietType: 'Vegetarian',
};
const PAUSED = [{ status: 'in_progress' as const }, { status: 'abandoned' as const }];

test.each<[string, Partial<OnboardingProfile>, string, string]>([
  ['has answered everything', ANSWERS, 'goal body food', 'notifications workout'],
  [
    'has skipped the questions about health',
    { ...ANSWERS, healthDataSkippedAt: '2026-03-04T08:00:00Z' },
    'goal body food',
    'safety notifications workout',
  ],
  ['has answered nothing', {}, '', 'goal body food notifications workout'],
])('who %s', (_, profile, done, open) => {
  const items = setupItems({ profile, history: PAUSED, hasGym: false, notifications: false });
  const keys = (isDone: boolean) =>
    items
      .filter((item) => item.done === isDone)
      .map(({ key }) => key)
      .join(' ');
  expect([keys(true), keys(false)]).toEqual([done, open]);
});
