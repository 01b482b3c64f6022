import type { Page } from '@playwright/test';
import type { Measurement } from '../src/api/progress/measurements';
import { api, expect, expectAccessible, newAccount, register, signIn, switchTheme, test } from './journey';

const DAY = 24 * 60;
const HISTORY = '/more/progress/measurements';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const unit = (page: Page, name: 'cm' | 'in') => page.getByRole('tab', { name, exact: true });

/** Opens the figure of a new member, with what they have measured so far. */
const openBody = async (page: Page, prepare?: (token: string) => Promise<unknown>) => {
  const account = newAccount();
  const token = await register(account);
  await prepare?.(token);
  await signIn(page, account, HISTORY);
  return {
    token,
    /** What the server holds, newest first, without what wasn't measured. */
    entries: async () =>
      (await api<{ items: Measurement[] }>('/measurements', { token })).items.map(
        ({ id, loggedAt, ...values }) =>
          Object.fromEntries(Object.entries(values).filter(([, value]) => value !== null)),
      ),
  };
};

test('a member is led from part to part, and no change of unit changes a length', async ({ page }) => {
  const { entries } = await openBody(page, (token) =>
    api('/users/me', { token, method: 'PATCH', body: { unitPreferences: { weight: 'kg', height: 'cm' } } }),
  );
  await expect(heading(page, 'Body Measurements')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Log new measurements').last().click();

  await field(page, 'Neck in cm').fill('38');
  await expectAccessible(page);
  const next = button(page, 'Next: Chest');
  const place = await next.boundingBox();
  await next.click();
  await button(page, 'Skip Chest').click();
  await field(page, 'Waist in cm').fill('82,5');
  // The Enter key of the phone's keyboard.
  await field(page, 'Waist in cm').press('Enter');
  await expect(heading(page, 'Hips')).toBeVisible();
  expect(await button(page, 'Next: Shoulders').boundingBox()).toEqual(place);

  // The unit holds from the tap on, though the profile can't be saved.
  await page.route('**/api/users/me', (route) => route.abort());
  await unit(page, 'in').click();
  await field(page, 'Hips in in').fill('40');
  await button(page, '‹ Back to Waist').click();
  await expect(field(page, 'Waist in in')).toHaveValue('32.5');
  await button(page, 'Plus 0.25 in').click();
  await button(page, 'Minus 0.25 in').click();
  await unit(page, 'cm').click();
  await unit(page, 'in').click();
  await button(page, 'Next: Hips').click();
  await button(page, 'Next: Shoulders').click();
  for (const part of ['Shoulders', 'Upper back', 'Biceps L', 'Biceps R', 'Thigh L', 'Thigh R', 'Calf L']) {
    await button(page, `Skip ${part}`).click();
  }
  await button(page, 'Skip Calf R').click();
  await expect(page.getByText(/^(15|32\.50|40)\sin$/)).toHaveText(['15 in', '32.50 in', '40 in']);
  await expectAccessible(page);

  await button(page, 'Save Measurements').click();
  await expect(button(page, /^Neck, .*Open history$/)).toBeVisible();
  expect(await entries()).toEqual([{ neckCm: 38, waistCm: 82.6, hipsCm: 101.6 }]);
});

test('all at once: a comma, a weight, a slip, and an answer that never came', async ({ page }) => {
  const { entries } = await openBody(page);
  await button(page, 'Log new measurements').last().click();
  await button(page, 'Enter all at once').click();
  await field(page, 'Waist cm').fill('81,9');
  await field(page, 'Calf Left cm').fill('.');
  await field(page, 'Weight kg').fill('72');
  await expectAccessible(page);
  await button(page, 'Save Measurements').click();
  const notice = page.getByRole('dialog');
  await expect(notice).toContainText('Calf Left must be a number greater than 0.');
  await notice.getByRole('button', { name: 'OK' }).click();
  await field(page, 'Calf Left cm').fill('36');
  // What was typed as kilograms stays as heavy.
  await page.getByRole('switch', { name: 'Use inches instead of centimetres' }).click();
  await expect(field(page, 'Weight lb')).toHaveValue('158.7');

  await page.route(
    '**/api/measurements',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, 'Save Measurements').click();
  await expect(button(page, 'Waist, 32.2 in. Open history')).toBeVisible();
  expect(await entries()).toEqual([{ weightKg: 72, waistCm: 81.9, calfLeftCm: 36 }]);
});

const FIRST = {
  neckCm: 33.6,
  shouldersCm: 106.8,
  chestCm: 96.4,
  upperBackCm: 89,
  bicepLeftCm: 30.2,
  bicepRightCm: 30.6,
  waistCm: 86.4,
  hipsCm: 104.2,
  thighLeftCm: 60.3,
  thighRightCm: 60.8,
  calfLeftCm: 36.9,
  calfRightCm: 37.1,
};

test('the figure shows what has changed, each part its history, and any two dates compare, in inches', async ({
  page,
}) => {
  await openBody(page, async (token) => {
    await api('/users/me', {
      token,
      method: 'PATCH',
      body: { unitPreferences: { weight: 'lb', height: 'ft' } },
    });
    await api('/users/me/onboarding', { token, method: 'PUT', body: { heightCm: 162 } });
    const pass = (days: number) => api('/test-controls/clock', { token, body: { minutes: days * DAY } });
    const measure = (body: object) => api('/measurements', { token, body });
    await pass(-56);
    await measure(FIRST);
    await pass(28);
    await measure({ ...FIRST, waistCm: 85.2, upperBackCm: undefined });
    await pass(28);
    await measure({ ...FIRST, waistCm: 83.5, hipsCm: 102.2, bicepLeftCm: 30.8 });
  });
  const waist = button(page, 'Waist, 32.9 in, ↓0.6. Open history');
  await expect(waist).toBeVisible();
  await expect(page.getByText(/^Hips\s↓0\.8\sin\s· waist\s↓0\.6\sin\s· biceps\sL\s↑0\.2\sin$/)).toBeVisible();
  await expectAccessible(page);
  // For people to look at: every chip filled, every line from its marker to its chip.
  for (const view of ['Front', 'Back']) {
    await page.getByRole('tab', { name: view }).click();
    for (const look of ['dark', 'light'] as const) {
      await switchTheme(page, look);
      await page.screenshot({
        path: `e2e/screenshots/Body map, ${view} - ${look}.png`,
        animations: 'disabled',
      });
    }
  }
  await expect(page.getByText('Upper back is new, so it has no change yet.')).toBeVisible();

  await page.getByRole('tab', { name: 'Front' }).click();
  await waist.click();
  await expect(page.getByText(/^32\.9\sin\snow\s· ↓0\.6 since/)).toBeVisible();
  await expect(
    page.getByRole('img', { name: 'Waist over 3 entries, from 34.0 in to 32.9 in' }),
  ).toBeVisible();
  await expect(page.getByText('0.52')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'How to measure your waist').click();
  await expect(heading(page, 'How to measure')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Got it').click();

  await button(page, /Open Compare dates$/).click();
  const row = (name: string) => page.getByRole('img', { name, exact: true });
  await expect(row('Waist: 33.5 then 32.9 in, change ↓0.6')).toBeVisible();
  await expect(row('Biceps L/R: 11.9 / 12 then 12.1 / 12 in, change ↑0.1')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Change dates').click();
  const dates = page.getByRole('dialog').getByRole('button', { name: /Parts:\s\d+$/ });
  await expect(dates).toHaveCount(3);
  await expect(dates.first()).toBeDisabled();
  await dates.last().click();
  await expectAccessible(page);
  await button(page, 'Done').click();
  await expect(row('Waist: 34 then 32.9 in, change ↓1.1')).toBeVisible();
});
