import { PACKED_SCRIPT_BUDGET, packedScript } from '../scripts/packedScript.mjs';
import { expect, openAsMember, test } from './journey';

/** What opening the app may evaluate of the features: sign-in, Today, and the stores that belong to a session. */
const AT_START = [
  'account/sign-in/',
  'account/onboarding/wizard/wizardDraft',
  'account/photo/useRecoverProfilePhoto',
  'activity/unsent/',
  'today/',
  'suggestions/',
  'nutrition/useAddGlass',
  'training/gym/useMyGym',
  'coaching/coached-plan/',
  'reminders/alerts/',
  'reminders/push/',
  'reminders/dates/reminderDates',
  'reminders/medicines/standingAt',
  'reminders/medicines/useDueDoses',
  'reminders/useTodayWorkoutTime',
  'cycle/CycleTodayLine',
  'cycle/diary/',
  'cycle/backup/backupCopies',
  'health/healthConnect/',
  'progress/photos/useRecoverProgressPhoto',
  'training/next/',
  'training/week/',
  'training/programs/acceptedInsights',
  'workout/queue/',
  'workout/running/cues/workoutNotification',
  'workout/swaps',
];

test('a new screen costs nothing until it is opened', async ({ page }) => {
  await openAsMember(page);
  await page.reload();
  await expect(page.getByRole('button', { name: 'Search' })).toBeVisible();
  const evaluated = await page.evaluate(() => (globalThis as { evaluatedFiles?: string[] }).evaluatedFiles);
  expect(evaluated).toContain('today/TodayScreen');
  expect(evaluated?.filter((file) => !AT_START.some((allowed) => file.startsWith(allowed)))).toEqual([]);
});

test('the script that everybody downloads keeps to its size', () => {
  expect(packedScript('dist-test')).toBeLessThan(PACKED_SCRIPT_BUDGET);
});
