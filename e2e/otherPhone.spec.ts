import type { Locator, Page } from '@playwright/test';
import { A_MEDICINE } from '../server/testMedicine';
import { api, expect, leaveAndReturn, newAccount, registerWithPlan, signIn, test } from './journey';
import { openOnTrainingDay } from './trainingDay';

const EVERY_DAY = [0, 1, 2, 3, 4, 5, 6];
const A_ROUTINE = { name: 'Push day', exercises: [{ exerciseId: 'push-up', targetSets: 3, targetReps: 10 }] };
const A_REMINDER = {
  category: 'water',
  label: 'Buttermilk',
  hour: 15,
  minute: 0,
  daysOfWeek: EVERY_DAY,
  playSound: true,
  isEnabled: true,
};
const KNEES = { medicalConditions: [], injuries: ['Knees'], healthDataConsent: true };
const NO_CONSENT = { type: 'health_data_processing', granted: false };

type Row = {
  open: string;
  /** What the member does on their other phone. */
  change: [method: string, path: string, body: object];
  shown: string | ((page: Page) => Locator);
};

const PAGES: Row[] = [
  { open: '/today', change: ['POST', '/water-logs', { glasses: 1 }], shown: '0.25 L of 2 L logged' },
  {
    open: '/today',
    change: ['POST', '/medications', { ...A_MEDICINE, scheduleTimes: ['18:00'] }],
    shown: 'Metformin',
  },
  { open: '/train/routines', change: ['POST', '/routines', A_ROUTINE], shown: 'Push day' },
  {
    open: '/train/workout?workoutId=muscle-strength-lower-heavy',
    change: ['PUT', '/users/me/onboarding/health', KNEES],
    shown: 'Straight Leg Raise',
  },
  {
    open: '/food',
    change: ['POST', '/meal-logs', { mealType: 'snack', name: 'Banana', calories: 105 }],
    shown: '105 kcal',
  },
  { open: '/more/progress', change: ['POST', '/measurements', { weightKg: 63.2 }], shown: '63.2' },
  { open: '/more/reminders', change: ['POST', '/reminders', A_REMINDER], shown: 'Buttermilk' },
  {
    open: '/more/units',
    change: ['PATCH', '/users/me', { unitPreferences: { weight: 'lb' } }],
    shown: (page) => page.getByRole('radio', { name: 'lbs', checked: true }),
  },
  { open: '/more/profile', change: ['PATCH', '/users/me', { fullName: 'Asha Rao' }], shown: 'Asha Rao' },
  {
    open: '/more/profile',
    change: ['PUT', '/users/me/photo', { imageData: 'data:image/jpeg;base64,/9j/4AAQSkZJRg==' }],
    shown: (page) => page.getByRole('button', { name: 'Change profile photo' }),
  },
  {
    open: '/recovery',
    change: ['PATCH', '/users/me/consents', NO_CONSENT],
    shown: 'You withdrew your consent',
  },
];

const withoutQuery = (path: string) => path.split('?')[0];

test('a page that is seen again shows what another phone has changed, and asks for nothing but what it shows', async ({
  page,
}) => {
  test.slow();
  let requests = 0;
  let asked: string[] = [];
  page.on('request', (request) => {
    const { pathname, search, searchParams } = new URL(request.url());
    if (request.method() !== 'GET' || !pathname.startsWith('/api/')) return;
    requests += 1;
    const several = searchParams.getAll('of').map((path) => `/api${path}`);
    asked.push(...(several.length ? several : [pathname + search]));
  });
  const askedSoFar = async () => {
    for (let before = -1; before < asked.length; ) {
      before = asked.length;
      await page.waitForTimeout(500);
    }
    return asked;
  };
  const { token, now } = await openOnTrainingDay(page);
  const date = now.toLocaleDateString('en-CA', { timeZone: 'Asia/Kolkata' });
  const rested = { date, sleepHours: 8, restingHeartRate: 58, soreness: 1, energyLevel: 5 };
  await api('/recovery', { token, method: 'PUT', body: rested });

  for (const { open, change, shown } of PAGES) {
    await test.step(open, async () => {
      const [method, path, body] = change;
      const news = typeof shown === 'string' ? page.getByText(shown).last() : shown(page);
      asked = [];
      await page.goto(open);
      await askedSoFar();
      // The alerts ask two seconds after the start.
      await page.clock.fastForward(3000);
      const opening = await askedSoFar();
      await expect(news).toBeHidden();

      await api(path, { token, method, body });
      await page.clock.fastForward(31_000);
      asked = [];
      requests = 0;
      await leaveAndReturn(page);
      await expect.soft(news).toBeVisible();
      const returning = await askedSoFar();
      expect.soft(returning, 'each answer once').toEqual([...new Set(returning)]);
      expect.soft(opening.map(withoutQuery)).toEqual(expect.arrayContaining(returning.map(withoutQuery)));
      expect.soft(requests, 'nearly all of them together').toBeLessThan(5);
    });
  }
});

test('two phones that save in turns take nothing back from each other', async ({ page, browser }) => {
  const account = newAccount();
  await registerWithPlan(account);
  const tablet = await (await browser.newContext()).newPage();
  for (const phone of [page, tablet]) {
    await phone.clock.install();
    await signIn(phone, account, '/more/edit-profile');
  }
  const field = (phone: Page, name: string) => phone.getByRole('textbox', { name, exact: true });
  const save = async (phone: Page, name: string, text: string) => {
    await field(phone, name).fill(text);
    await phone.getByRole('button', { name: 'Save Changes' }).click();
    await expect(phone).not.toHaveURL(/edit-profile/);
  };
  await expect(field(tablet, 'Weight')).toHaveValue('64');
  await expect(field(page, 'Weight')).toHaveValue('64');
  await save(page, 'Full name', 'Asha Rao');
  await save(tablet, 'Weight', '65');
  await page.goto('/more/edit-profile');
  await expect(field(page, 'Full name')).toHaveValue('Asha Rao');
  await expect(field(page, 'Weight')).toHaveValue('65');

  await tablet.goto('/more/edit-profile');
  await save(tablet, 'Full name', 'Asha Verma');
  await page.clock.fastForward(31_000);
  await leaveAndReturn(page);
  await expect(field(page, 'Full name')).toHaveValue('Asha Verma');
});
