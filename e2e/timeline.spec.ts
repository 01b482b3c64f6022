import type { Page } from '@playwright/test';
import type { WorkoutSession } from '../src/api/training/workoutSessions';
import { api, expect, expectAccessible, newAccount, register, signIn, test } from './journey';

const DAY = 24 * 60;

/** Keeps what the browser's print window would show, which a journey couldn't close. */
const collectPrints = (page: Page) =>
  page.evaluate(() => {
    const printed: string[] = [];
    const watch = ({ target }: Event) => {
      if (!(target instanceof HTMLIFrameElement)) return;
      const frame = target.contentWindow!;
      frame.print = () => {
        printed.push(frame.document.body.textContent);
        frame.dispatchEvent(new Event('afterprint'));
      };
    };
    document.addEventListener('load', watch, true);
    Object.assign(window, { printed });
  });

test('from the newest record through its month to the report and its PDF', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const train = async (weightKg: number) => {
    const path = '/workouts/calm-mobile-morning/sessions';
    const { id } = await api<WorkoutSession>(path, { token, method: 'POST' });
    const set = { exerciseId: 'back-squat', setNumber: 1, weightKg, reps: 5 };
    await api(`/workout-sessions/${id}/sets`, { token, body: set });
    await api(`/workout-sessions/${id}/complete`, { token, method: 'POST' });
  };
  await train(40);
  await api('/test-controls/clock', { token, body: { minutes: DAY } });
  await train(45);
  await page.clock.install({ time: Date.now() + DAY * 60_000 });
  await signIn(page, account, '/more/timeline');
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const heading = (name: string | RegExp) => page.getByRole('heading', { name });
  await expect(page.getByText('2 Total')).toBeVisible();
  await expectAccessible(page);

  await button(/^Barbell Back Squat: 45 kg × 5,/).click();
  await expect(page.getByText('45kg × 5 (+12.5%)')).toBeVisible();
  await expectAccessible(page);
  // What was done meanwhile is there on the way back.
  await train(50);
  await page.clock.fastForward(31_000);
  await button('Back').click();
  await expect(page.getByText('3 Total')).toBeVisible();
  await button(/^Barbell Back Squat: 50 kg × 5,/).click();
  await button('Back').click();

  await button('Monthly View').click();
  await expect(heading('Monthly Milestones')).toBeVisible();
  await expect(button('Barbell Back Squat: 50 kg × 5')).toBeVisible();
  await expectAccessible(page);
  await button('Next month').click();
  await expect(page.getByText('No milestones this month')).toBeVisible();
  await button('Back').click();

  await button('Journey Report').click();
  await expect(page.getByText(/^2 days, 3 workouts and 3 milestones$/)).toBeVisible();
  await expectAccessible(page);
  await collectPrints(page);
  await button('Export PDF').dblclick();
  await expect.poll(() => page.evaluate(() => Reflect.get(window, 'printed'))).toHaveLength(1);
  const [paper] = await page.evaluate(() => Reflect.get(window, 'printed') as string[]);
  expect(paper).toContain('Quvera Journey Report');
  expect(paper).toMatch(/Section 2 - Strength\s+Barbell Back Squat: 50 kg × 5, .* Measured/);
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(button('Export PDF')).toBeEnabled();
});
