import type { Page } from '@playwright/test';
import type { OnboardingProfile } from '../src/api/account/onboarding';
import type { Plan } from '../src/api/training/plans';
import {
  type Account,
  api,
  enlargeText,
  expect,
  expectAccessible,
  logIn,
  newAccount,
  onChange,
  register,
  switchTheme,
  tapHastily,
  test,
} from './journey';

// The smallest phone that is still about.
test.use({ viewport: { width: 360, height: 640 } });

const press = (page: Page, role: 'button' | 'radio' | 'checkbox' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name, exact: true }).click();
const goOn = (page: Page) => press(page, 'button', 'Continue');
const goBack = (page: Page) => press(page, 'button', 'Back');
const heading = (page: Page, name: string) => page.getByRole('heading', { name, level: 1, exact: true });

const signIn = async (page: Page, account: Account) => {
  const token = await register(account, { onboarded: false });
  await page.goto('/');
  await logIn(page, account);
  await expect(heading(page, 'About You')).toBeVisible();
  return token;
};

const giveBirthDate = async (page: Page, { check = false } = {}) => {
  await press(page, 'button', 'Select date of birth');
  const sheet = page.getByRole('dialog', { name: 'Date of birth' });
  await sheet.getByLabel('Day', { exact: true }).fill('7');
  await sheet.getByLabel('Month', { exact: true }).fill('3');
  await sheet.getByLabel('Year', { exact: true }).fill('1990');
  if (check) await expectAccessible(page);
  await press(page, 'button', 'Save');
  await expect(sheet).toBeHidden();
};

/** From the first question to the health answers, with as few answers as it takes. */
const answerUntilSafety = async (page: Page, { goal = 'Stay Active', level = /^Beginner/ } = {}) => {
  await press(page, 'radio', 'Female');
  await giveBirthDate(page);
  await goOn(page);
  await goOn(page);
  await press(page, 'button', goal);
  await goOn(page);
  await press(page, 'radio', level);
  await goOn(page);
  await press(page, 'button', 'Skip for now');
  await press(page, 'radio', /^Vegetarian/);
  await goOn(page);
  await expect(heading(page, 'Safety & Preferences')).toBeVisible();
};

const answersOf = async (token: string) =>
  (await api<{ onboardingProfile: OnboardingProfile }>('/users/me/onboarding', { token })).onboardingProfile;
const planOf = async (token: string) => (await api<{ plan: Plan | null }>('/plans/current', { token })).plan;

const confirm = async (page: Page) => {
  await press(page, 'button', 'Confirm & Generate Plan');
  await expect(heading(page, 'Your plan is ready')).toBeVisible();
};

const startTraining = async (page: Page) => {
  await press(page, 'button', 'Get Started');
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
};

/** The page as a member sees it: nothing reaches out of the screen, and the way on is in reach. */
const expectToFit = async (page: Page, button: string) => {
  const way = page.getByRole('button', { name: button, exact: true });
  await way.scrollIntoViewIfNeeded();
  await expect(way).toBeInViewport({ ratio: 1 });
  const cutOff = await page.evaluate(() =>
    [...document.querySelectorAll('[dir="auto"], input')]
      .filter((text) => text.checkVisibility({ visibilityProperty: true }))
      .filter((text) => {
        const { left, right } = text.getBoundingClientRect();
        return left < 0 || right > innerWidth || text.scrollWidth > text.clientWidth + 1;
      })
      .map((text) => text.textContent || text.getAttribute('aria-label')),
  );
  expect(cutOff, `before "${button}"`).toEqual([]);
  await expectAccessible(page);
};

for (const [textSize, percent] of [
  ['ordinary text', 100],
  ['larger text', 150],
] as const) {
  test(`a new member answers everything and gets a plan, with ${textSize}`, async ({ page }) => {
    await enlargeText(page, percent);
    const account = newAccount();
    await page.goto('/');
    await press(page, 'button', 'Get Started');
    await page.getByRole('textbox', { name: 'Full name' }).fill(account.fullName);
    await page.getByRole('textbox', { name: 'Email' }).fill(account.email);
    await page.getByRole('textbox', { name: /^Password/ }).fill(account.password);
    await press(page, 'button', 'Create Account');

    await expect(heading(page, 'About You')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Back' })).toBeHidden();
    await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
    await press(page, 'radio', 'Female');
    await giveBirthDate(page, { check: true });
    await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('64,5');
    await page.getByRole('textbox', { name: 'Height in centimetres' }).fill('162');
    await press(page, 'button', 'Add baseline measurements (optional)');
    await press(page, 'button', 'Increase Waist');
    await expectToFit(page, 'Continue');
    await goOn(page);

    await press(page, 'button', 'Increase Days per week');
    const placeOf = (day: string) => page.getByRole('button', { name: day, exact: true }).boundingBox();
    const before = await placeOf('Sun');
    await press(page, 'button', 'Fri');
    await press(page, 'button', 'Mon');
    expect(await placeOf('Sun'), 'no day slides under the finger').toEqual(before);
    await press(page, 'button', '45 min');
    await expectToFit(page, 'Continue');
    await goOn(page);
    await press(page, 'button', 'Build Muscle');
    await expectToFit(page, 'Continue');
    await goOn(page);
    await press(page, 'radio', /^Athlete/);
    await expectToFit(page, 'Continue');
    await goOn(page);
    await press(page, 'radio', /^Home — dumbbells/);
    await expectToFit(page, 'Continue');
    await goOn(page);
    await press(page, 'radio', /^Eggetarian/);
    await press(page, 'button', 'Nuts');
    await expectToFit(page, 'Continue');
    await goOn(page);
    await press(page, 'checkbox', 'None');
    await expectToFit(page, 'Continue');
    await goOn(page);

    await expect(heading(page, 'Review your assessment')).toBeVisible();
    await expect(page.getByText('2 days/week · Fri, Mon · 45 min sessions')).toBeVisible();
    await expectToFit(page, 'Confirm & Generate Plan');
    await confirm(page);
    await expectToFit(page, 'Get Started');

    const { tokens } = await api<{ tokens: { accessToken: string } }>('/auth/login', { body: account });
    expect(await answersOf(tokens.accessToken)).toMatchObject({
      gender: 'female',
      dateOfBirth: '1990-03-07',
      weightKg: 64.5,
      heightCm: 162,
      trainingDaysPerWeek: 2,
      preferredTrainingDays: ['fri', 'mon'],
      sessionLengthMinutes: 45,
      goals: ['Build Muscle'],
      trainingLevel: 'advanced',
      equipmentContext: 'home_dumbbells_bands',
      dietType: 'Eggetarian',
      allergens: ['Nuts'],
      medicalConditions: [],
      healthDataSkipped: false,
    });
    const plan = await planOf(tokens.accessToken);
    await expect(page.getByRole('heading', { name: plan!.programName!, exact: true })).toBeVisible();
    await startTraining(page);
  });
}

test('pounds, feet and inches are sent as kilograms and centimetres', async ({ page }) => {
  const token = await signIn(page, newAccount());
  await press(page, 'tab', 'Weight in LBS');
  await page.getByRole('textbox', { name: 'Weight in pounds' }).fill('154');
  await press(page, 'tab', 'Height in FT');
  await page.getByRole('textbox', { name: 'Height, feet' }).fill('5');
  await page.getByRole('textbox', { name: 'Height, inches' }).fill('7');
  await answerUntilSafety(page);
  await goOn(page);
  await confirm(page);
  expect(await answersOf(token)).toMatchObject({ weightKg: 69.85, heightCm: 170.2 });
});

test('a member who stops in the middle goes on there, and can still correct what came before', async ({
  page,
  context,
}) => {
  const token = await signIn(page, newAccount());
  await press(page, 'radio', 'Male');
  await giveBirthDate(page);
  // Still in the field when the member goes on.
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('5');
  // A hasty finger answers no question that nobody has seen.
  const next = heading(page, 'When can you train?');
  const onwards = page.getByRole('button', { name: 'Continue', exact: true });
  expect(await tapHastily(page, onwards, next)).toBe('Continue');
  await expect(next).toBeVisible();
  await goOn(page);
  await press(page, 'button', 'Lose Weight');
  await page.close();

  const later = await context.newPage();
  await later.goto('/');
  await expect(heading(later, 'What are your goals?')).toBeVisible();
  await expect(later.getByRole('button', { name: 'Lose Weight', pressed: true })).toBeVisible();
  await goBack(later);
  await expect(heading(later, 'When can you train?')).toBeVisible();
  await goBack(later);
  await expect(later.getByRole('radio', { name: 'Male', exact: true })).toBeChecked();
  await press(later, 'radio', 'Other');
  await later.reload();
  await expect(heading(later, 'What are your goals?'), 'going back is no step forward').toBeVisible();

  await goOn(later);
  await press(later, 'radio', /^Intermediate/);
  await goOn(later);
  await press(later, 'button', 'Skip for now');
  await press(later, 'radio', /^Vegan/);
  await goOn(later);
  await press(later, 'checkbox', 'Prefer not to say');
  await goOn(later);
  await expect(heading(later, 'Review your assessment')).toBeVisible();
  await later.reload();
  await expect(heading(later, 'Safety & Preferences')).toBeVisible();
  await goOn(later);
  await confirm(later);
  expect(await answersOf(token)).toMatchObject({
    gender: 'other',
    weightKg: 20,
    goals: ['Lose Weight'],
    trainingLevel: 'intermediate',
    medicalConditions: [],
  });
});

test('a heart condition is used with consent only, and leads to a gentle plan', async ({ page }) => {
  const token = await signIn(page, newAccount());
  await answerUntilSafety(page, { goal: 'Build Muscle', level: /^Advanced/ });
  await press(page, 'checkbox', 'Heart Condition');
  await expect(page.getByRole('alert')).toContainText('check with your doctor');
  await expectAccessible(page);
  await expect(page.getByRole('button', { name: 'Continue', exact: true })).toBeDisabled();
  await press(page, 'checkbox', /^I consent/);
  await goOn(page);
  await confirm(page);
  expect(await answersOf(token)).toMatchObject({
    medicalConditions: ['Heart Condition'],
    healthDataConsent: true,
  });
  expect((await planOf(token))!.rationale).toMatch(/heart/i);
});

test('health answers that are not shared go nowhere', async ({ page }) => {
  const token = await signIn(page, newAccount());
  await answerUntilSafety(page, { goal: 'Build Muscle', level: /^Advanced/ });
  await press(page, 'checkbox', 'Diabetes');
  await press(page, 'button', 'Knees');
  await press(page, 'button', 'Continue without sharing health data');
  await expectToFit(page, 'Choose gentle starter');
  await press(page, 'button', 'Review consent choice');
  await expect(page.getByRole('checkbox', { name: 'Diabetes' })).toBeChecked();
  await expect(page.getByRole('button', { name: 'Knees', pressed: true })).toBeVisible();

  await press(page, 'button', 'Continue without sharing health data');
  await press(page, 'button', 'Choose gentle starter');
  await expect(page.getByText('Health data skipped', { exact: false })).toBeVisible();
  await confirm(page);
  expect(await answersOf(token)).toMatchObject({
    medicalConditions: [],
    injuries: [],
    healthDataSkipped: true,
    healthDataConsent: false,
  });
  await startTraining(page);
});

test('a plan that could not be built is tried again', async ({ page }) => {
  const token = await signIn(page, newAccount());
  const letPlansFail = (fails: boolean) => api('/test-controls/plan-failure', { token, body: { fails } });
  await letPlansFail(true);
  let requests = 0;
  onChange(page, /\/plans\/generate$/, () => {
    requests += 1;
  });
  await answerUntilSafety(page);
  await goOn(page);
  await press(page, 'button', 'Confirm & Generate Plan');
  await expect(heading(page, "Couldn't build your plan")).toBeVisible();
  await expectToFit(page, "Skip for now — I'll set this up later");

  await switchTheme(page, 'dark');
  expect(requests, 'a new look is no reason to ask again').toBe(1);

  await press(page, 'button', 'Retry');
  await expect(heading(page, "Couldn't build your plan")).toBeVisible();
  await letPlansFail(false);
  await press(page, 'button', 'Retry');
  await expect(heading(page, 'Your plan is ready')).toBeVisible();
  await startTraining(page);
});

test('whoever skips a plan that failed finds one on Today later, on whatever day that is', async ({
  page,
}) => {
  const token = await signIn(page, newAccount());
  const letPlansFail = (fails: boolean) => api('/test-controls/plan-failure', { token, body: { fails } });
  await letPlansFail(true);
  await answerUntilSafety(page);
  await goOn(page);
  await press(page, 'button', 'Confirm & Generate Plan');
  await press(page, 'button', "Skip for now — I'll set this up later");
  await expect(page.getByRole('tab', { name: 'Today' })).toBeVisible();
  await letPlansFail(false);
  await page.reload();
  await expect(page.getByText(/^Week 1 of \d+$/)).toBeVisible();
  await expect(page.getByRole('button', { name: /^(Start Workout|Train anyway)/ })).toBeVisible();
});

test('the next member on the same phone starts with no answers', async ({ page }) => {
  const first = newAccount();
  await signIn(page, first);
  await answerUntilSafety(page);
  await press(page, 'checkbox', 'Asthma');
  await press(page, 'checkbox', /^I consent/);

  const { tokens } = await api<{ tokens: { accessToken: string } }>('/auth/login', { body: first });
  await api('/users/me/sessions/revoke-others', { token: tokens.accessToken, method: 'POST' });
  await page.reload();
  await page
    .getByRole('dialog', { name: "You've been signed out" })
    .getByRole('button', { name: 'OK' })
    .click();
  await signIn(page, newAccount('Ravi Rao'));
  await expect(page.getByRole('radio', { name: 'Female' })).not.toBeChecked();
  await answerUntilSafety(page);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});
