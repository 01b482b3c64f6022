import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { unzip } from '../server/account/exports/unzip';
import type { ProfessionalSharing } from '../src/api/account/sharing';
import type { Readiness } from '../src/api/health/recovery';
import {
  api,
  expect,
  expectAccessible,
  newAccount,
  register,
  registerWithPlan,
  signIn,
  test,
} from './journey';
import { button } from './workoutSteps';

const openPrivacy = async (page: Page) => {
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Open profile').click();
  await button(page, /^Data & privacy/i).click();
};

const flip = (page: Page, name: string) => page.getByRole('switch', { name });

test('a member takes back what their coach sees, and what is made of their health', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  await api('/test-controls/coach', { token, body: { fullName: 'Ravi Rao' } });
  const date = new Date(Date.now() + 5.5 * 3_600_000).toISOString().slice(0, 10);
  const night = { date, sleepHours: 7.5, energyLevel: 4, soreness: 2 };
  await api('/recovery', { token, method: 'PUT', body: night });
  await signIn(page, account, '/recovery');
  const hasScore = page.getByText(/^Your body needs rest|^You have recovered/).first();
  await expect(hasScore).toBeVisible();

  await openPrivacy(page);
  await expect(page.getByText('What Ravi Rao can see')).toBeVisible();
  await expectAccessible(page);
  // Two quick taps on one switch, with the first one's answer late.
  await page.route('**/sharing', async (route, request) => {
    if (request.postData()?.includes('false')) await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await flip(page, 'Food logs').click();
  await flip(page, 'Food logs').click();
  await flip(page, 'Sleep & recovery').click();
  await expect(flip(page, 'Food logs')).toBeChecked();
  await expect(flip(page, 'Sleep & recovery')).not.toBeChecked();
  const shared = async () =>
    (await api<{ items: ProfessionalSharing[] }>('/coaching/sharing', { token })).items[0];
  await expect.poll(shared).toMatchObject({ foodLogs: true, sleepRecovery: false, workouts: true });

  await button(page, /^Health-data consent/).click();
  await flip(page, 'Health data processing').click();
  await expectAccessible(page);
  await button(page, 'Keep it on').click();
  await expect(flip(page, 'Health data processing')).toBeChecked();
  await flip(page, 'Health data processing').click();
  await button(page, 'Withdraw consent').click();
  await expect(page.getByRole('heading', { name: 'Health consent withdrawn' })).toBeVisible();
  await expectAccessible(page);
  const readiness = () => api<Readiness>('/recovery/readiness', { token });
  expect(await readiness()).toMatchObject({ score: null });
  await button(page, 'Back to Data & Privacy').click();
  await expect(page.getByText(/^Health-data consent is off/)).toBeVisible();
  await page.getByRole('tab', { name: 'Recovery' }).click();
  await expect(hasScore).toBeHidden();

  await openPrivacy(page);
  await button(page, /^Health-data consent/).click();
  await flip(page, 'Health data processing').click();
  await expect(page.getByText(/^Health-data consent is off/)).toBeHidden();
  await page.getByRole('tab', { name: 'Recovery' }).click();
  await expect(hasScore).toBeVisible();
});

test('whoever was never asked about health data lets their coach see them with one tap', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  await api('/test-controls/coach', { token, body: { fullName: 'Ravi Rao' } });
  await signIn(page, account, '/more/privacy');
  const isHidden = page.getByText(/^Health-data consent is off/);
  await expect(isHidden).toBeVisible();
  await button(page, /^Health-data consent/).click();
  await flip(page, 'Health data processing').click();
  await expect(isHidden).toBeHidden();
  await expect(flip(page, 'Health data processing')).toBeChecked();
});

test('a copy of everything is made, downloaded and opened', async ({ page }) => {
  const account = newAccount('Asha Verma');
  await registerWithPlan(account);
  await signIn(page, account, '/more/download-data');
  await expect(page.getByRole('heading', { name: 'Get a copy of your data' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Request export').click();
  await expect(page.getByRole('heading', { name: 'Your data is ready' })).toBeVisible();
  await expectAccessible(page);
  const download = page.waitForEvent('download');
  await button(page, /^Download all/).click();
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^quvera-data-\d{4}-\d\d-\d\d\.zip$/);
  const archive = unzip(readFileSync(await file.path()));
  const profile = archive.find(({ name }) => name === 'profile.csv')?.data.toString();
  expect(profile).toContain(account.email);

  // Another one takes its place, and nobody hears of that.
  await page.route(
    '**/api/users/me/exports',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, 'Request a new export').click();
  await expect(button(page, 'Preparing your files...')).toBeVisible();
  await expect(button(page, 'Request a new export')).toBeVisible();
  const next = page.waitForEvent('download');
  await button(page, /^Download all/).click();
  await next;
});
