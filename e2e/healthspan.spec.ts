import type { Page } from '@playwright/test';
import type { Device } from '../src/api/health/devices';
import {
  api,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  newAccount,
  register,
  signIn,
  test,
} from './journey';

const HEALTHSPAN = '/more/progress/healthspan';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const answer = (page: Page, name: string | RegExp) => page.getByRole('radio', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** What the estimates still ask for, with repetitions. */
const rows = (page: Page) => page.getByRole('button').filter({ hasText: 'Add ›' });

/** Follows a row, enters there what it asks for, and comes back. */
const addAt = async (page: Page, row: string, enter: () => Promise<unknown>) => {
  await button(page, row).first().click();
  await expect(page).not.toHaveURL(HEALTHSPAN);
  await enter();
  await page.goBack();
  await expect(page).toHaveURL(HEALTHSPAN);
  await expect(button(page, row)).toHaveCount(0);
};

test('a member adds one thing after the other until all three estimates are there', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  await page.clock.install();
  await signIn(page, account, HEALTHSPAN);
  await expect(rows(page)).toHaveCount(5 + 5 + 7);
  await expectAccessible(page);

  /** On another phone, while this one lies there. */
  const tell = async (path: string, method: string, body: object) => {
    await api(path, { token, method, body });
    await page.clock.fastForward(31_000);
  };
  const answers = '/users/me/onboarding';
  await addAt(page, 'Date of birth', () => tell(answers, 'PATCH', { dateOfBirth: '1975-05-04' }));
  await addAt(page, 'Sex (in your profile)', () => tell(answers, 'PATCH', { gender: 'female' }));
  await addAt(page, 'Height and weight (profile)', () =>
    tell(answers, 'PATCH', { heightCm: 160, weightKg: 70 }),
  );
  await addAt(page, 'Waist measurement', () => tell('/measurements', 'POST', { waistCm: 84 }));
  await addAt(page, 'Health conditions', () =>
    tell(`${answers}/health`, 'PUT', { medicalConditions: ['None'] }),
  );

  await addAt(page, 'Blood pressure reading', async () => {
    await field(page, 'Top number').fill('142');
    await field(page, 'Bottom number').fill('142');
    await expect(button(page, 'Save reading')).toBeDisabled();
    await field(page, 'Bottom number').fill('88');
    await button(page, 'Save reading').dblclick();
    await expect(page.getByText('142/88 mmHg')).toHaveCount(1);
    await expect(field(page, 'Top number')).toHaveValue('');
    await expectAccessible(page);
  });

  await button(page, 'Resting heart rate (log or a device)').click();
  await field(page, 'Resting heart rate (bpm)').fill('64');
  await button(page, 'Save').click();
  await expect(page.getByText('64bpm', { exact: true })).toBeVisible();
  await page.goto(HEALTHSPAN);
  await expect(button(page, 'How you exercise (3 questions)')).toBeVisible();
  await expect(button(page, 'Resting heart rate (log or a device)')).toHaveCount(0);

  await button(page, 'How you exercise (3 questions)').click();
  await answer(page, 'Smoke now').click();
  await answer(page, 'Yes').click();
  await answer(page, 'Once a week').click();
  await expect(button(page, 'Save answers')).toBeDisabled();
  await answer(page, /^Hard/).click();
  await answer(page, '30 minutes to 1 hour').click();
  await expectAccessible(page);
  await button(page, 'Save answers').click();

  await expect(page).toHaveURL(HEALTHSPAN);
  await expect(rows(page)).toHaveCount(0);
  await expect(page.getByText(/\(estimated\) is the average for a woman of/)).toBeVisible();
  await expect(page.getByText('2.5 of 15')).toBeVisible();
  await expect(page.getByText(/^WHO band: /)).toBeVisible();
  await expect(page.getByText(/^Much of this can get better/)).toHaveCount(1);
  await expect(page.getByText('142/88')).toBeVisible();
  await expectAccessible(page);

  const watch = { provider: 'health_connect', name: 'Health Connect', kind: 'other' };
  const { id } = await api<Device>('/devices', { token, body: watch });
  const today = new Date().toLocaleDateString('en-CA', { timeZone: 'Asia/Kolkata' });
  await api(`/devices/${id}/sync`, { token, body: { samples: [{ date: today, vo2max: 36.5 }] } });
  await button(page, 'Refresh').click();
  await expect(page.getByText(/36\.5\smL\/kg\/min \(from your reading\)/)).toBeVisible();
  await expect(page.getByText('2.5 of 15')).toBeHidden();

  await goOffline(page);
  await button(page, 'Refresh').click();
  await button(page, /^Long-term trends/).click();
  await expect(page.getByText("Couldn't load your trends.")).toBeVisible();
  await page.goBack();
  await expect(page.getByText(/36\.5\smL\/kg\/min/), 'what was seen before stays').toBeVisible();
  await goOnline(page);

  const consent = { type: 'health_data_processing', granted: false };
  await api('/users/me/consents', { token, method: 'PATCH', body: consent });
  await button(page, 'Refresh').click();
  await expect(page.getByText('Nothing is estimated')).toBeVisible();
  await expect(page.getByText(/^WHO band: /)).toBeHidden();
  await expectAccessible(page);
});

test('readings of two months make a line, and what is typed meanwhile is kept', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const pressure = { kind: 'blood_pressure', systolic: 139, diastolic: 90 };
  await api('/healthspan/readings', { token, body: pressure });
  await api('/test-controls/clock', { token, body: { minutes: 32 * 24 * 60 } });
  await signIn(page, account, '/more/progress/readings');
  await expect(page.getByText('139/90 mmHg')).toBeVisible();

  let letThrough = () => {};
  const held = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route('**/api/healthspan/readings', async (route) => {
    await held;
    await route.continue();
  });
  await field(page, 'Top number').fill('131');
  await field(page, 'Bottom number').fill('84');
  await field(page, 'Bottom number').press('Enter');
  await page.getByRole('tab', { name: 'VO₂max' }).click();
  await field(page, 'VO₂max').fill('38');
  letThrough();
  await page.getByRole('tab', { name: 'Blood pressure' }).click();
  await expect(page.getByText('131/84 mmHg')).toBeVisible();
  await expect(field(page, 'Top number')).toHaveValue('');
  await page.getByRole('tab', { name: 'VO₂max' }).click();
  await expect(field(page, 'VO₂max')).toHaveValue('38');

  await page.goto('/more/progress/health-trends');
  const chart = page.getByRole('img', { name: /^Blood pressure \(top number\) by month\. .* 139, .* 131$/ });
  await expect(chart).toBeVisible();
  await expect(page.getByText(/bottom\snumber\snow\s84/)).toBeVisible();
  await expectAccessible(page);
});

test('answers that come late leave alone what the member has chosen', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  const smoking = { smoking: 'former', bpMedication: true };
  await api('/healthspan/answers', { token, method: 'PUT', body: smoking });
  await signIn(page, account);
  await page.route('**/api/healthspan', (route) => route.fulfill({ status: 500, json: {} }));
  await page.goto('/more/progress/healthspan-answers');
  await answer(page, 'Never smoked').click();
  await page.unroute('**/api/healthspan');
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await expect(answer(page, 'Yes')).toBeChecked();
  await expect(answer(page, 'Never smoked')).toBeChecked();
});
