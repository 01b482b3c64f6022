import type { Page } from '@playwright/test';
import type { OnboardingProfile } from '../src/api/account/onboarding';
import type { MealPlan } from '../src/api/nutrition/mealPlans';
import type { Recipe } from '../src/api/nutrition/recipes';
import type { WorkoutDetail } from '../src/api/training/workouts';
import { api, expect, expectAccessible, newAccount, registerWithPlan, signIn, test } from './journey';
import { lookAt, sidewaysPhoto } from './sidewaysPhoto';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const answersOf = async (token: string) =>
  (await api<{ onboardingProfile: OnboardingProfile }>('/users/me/onboarding', { token })).onboardingProfile;

const openProfile = async (page: Page) => {
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Open profile').click();
  await expect(page.getByRole('heading', { name: 'Profile', exact: true })).toBeVisible();
};

const choosePhoto = async (page: Page, photo: Buffer) => {
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'Upload photo').click();
  await (await choosing).setFiles({ name: 'photo.jpg', mimeType: 'image/jpeg', buffer: photo });
};

test('a photo taken sideways is stored upright, square and without its place, seen everywhere, and removed', async ({
  page,
}) => {
  const account = newAccount('Ananya Venkataramanan');
  const token = await registerWithPlan(account);
  await signIn(page, account);
  const avatar = button(page, 'Open profile');
  await avatar.click();
  await expectAccessible(page);
  await button(page, 'Add profile photo').last().click();
  await expectAccessible(page);

  const photo = await sidewaysPhoto(page);
  const saved = page.waitForResponse(/\/api\/users\/me\/photo$/);
  await choosePhoto(page, photo);
  await saved;
  await page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).click();
  await expect(avatar.locator('img')).toBeVisible();

  const stored = await api<{ photo: { imageData: string } }>('/users/me/photo', { token });
  const source = `data:image/jpeg;base64,${photo.toString('base64')}`;
  expect(await lookAt(page, source)).toMatchObject({ size: [3000, 4000], hasCameraData: true });
  expect(await lookAt(page, stored.photo.imageData)).toEqual({
    type: 'image/jpeg',
    size: [512, 512],
    colors: ['sky', 'grass'],
    hasCameraData: false,
  });

  await page.reload();
  await expect(avatar.locator('img')).toBeVisible();
  await openProfile(page);
  await expectAccessible(page);
  await button(page, 'Change profile photo').click();
  await choosePhoto(page, Buffer.from('no picture'));
  await page.getByRole('dialog', { name: "Couldn't open your photos" }).getByRole('button').click();
  await button(page, 'Change profile photo').click();
  await button(page, 'Remove photo').click();
  await page
    .getByRole('dialog', { name: 'Remove profile photo?' })
    .getByRole('button', { name: 'Remove' })
    .click();
  await expect(button(page, 'Add profile photo')).toBeVisible();
  expect(await api('/users/me/photo', { token })).toEqual({ photo: null });
});

test('height and weight are changed in feet and pounds, and a name in between', async ({ page }) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  const unitPreferences = { height: 'ft', weight: 'lb' };
  await api('/users/me', { token, method: 'PATCH', body: { unitPreferences } });
  await signIn(page, account, '/more/edit-profile');
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await expect(field('Weight')).toHaveValue('141.1');
  await expectAccessible(page);
  await field('Height inches').fill('6');
  await field('Weight').fill('12');
  await field('Full name').fill('Asha Verma-Rao');
  await button(page, 'Save Changes').click();
  await expect(page.getByRole('alert')).toHaveText('Enter a weight between 20 and 300 kg.');
  await field('Weight').fill('139');
  await button(page, 'Save Changes').click();
  await expect(page).not.toHaveURL(/edit-profile/);
  expect(await answersOf(token)).toMatchObject({
    heightCm: 167.6,
    weightKg: 63.05,
    dateOfBirth: '1992-03-07',
  });
  await openProfile(page);
  await expect(page.getByText('Asha Verma-Rao').last()).toBeVisible();

  await page.goto('/more/country');
  await expectAccessible(page);
  await page.getByRole('searchbox').fill('ind');
  await page.getByRole('radio', { name: 'India' }).click();
  await expect(page.getByRole('radio', { name: 'India' })).toBeChecked();
  await expect
    .poll(async () => (await api<{ user: object }>('/users/me', { token })).user)
    .toMatchObject({
      countryCode: 'IN',
    });
});

test('a reported knee changes the workout that was on the screen, and a heart condition ends in a pause', async ({
  page,
}) => {
  const account = newAccount();
  const token = await registerWithPlan(account);
  const workout = () => api<WorkoutDetail>('/workouts/muscle-strength-lower-heavy', { token });
  // The preview opens with the main part.
  const namesOf = ({ exercises }: WorkoutDetail) =>
    exercises.filter(({ phase }) => phase === 'main').map(({ exercise }) => exercise.name);
  const before = namesOf(await workout());
  await signIn(page, account, '/train/workout?workoutId=muscle-strength-lower-heavy');
  await expect(page.getByText(before[0]!).first()).toBeVisible();

  await openProfile(page);
  await button(page, 'Health & safety').click();
  const save = button(page, 'Save');
  await expect(save).toBeEnabled();
  await expectAccessible(page);
  await button(page, 'Knees').click();
  const consent = page.getByRole('checkbox', { name: /^I consent/ });
  await expect(consent).not.toBeChecked();
  await expect(save).toBeDisabled();
  await consent.click();
  await expectAccessible(page);
  await save.click();
  await expect(page.getByText('Saved.')).toBeVisible();

  const after = namesOf(await workout());
  const [strains] = before.filter((name) => !after.includes(name));
  await page.getByRole('tab', { name: 'Workouts' }).click();
  await expect(page.getByText(after[0]!).first()).toBeVisible();
  await expect(page.getByText(strains!)).toHaveCount(0);

  await openProfile(page);
  await button(page, 'Health & safety').click();
  await expect(button(page, 'Knees')).toHaveAttribute('aria-pressed', 'true');
  await expect(consent).toBeChecked();
  await page.getByRole('checkbox', { name: 'Heart Condition' }).click();
  await expect(page.getByText(/^Heart condition selected/)).toBeVisible();
  // On another phone: what was ticked before doesn't give it again.
  const withdrawal = { type: 'health_data_processing', granted: false };
  await api('/users/me/consents', { token, method: 'PATCH', body: withdrawal });
  await save.click();
  await expect(consent).not.toBeChecked();
  await consent.click();
  await save.click();
  await expect(page.getByRole('heading', { name: 'Please check with your doctor' })).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Done').click();
  expect(await answersOf(token)).toMatchObject({
    medicalConditions: ['Heart Condition'],
    injuries: ['Knees'],
  });
});

test('an allergy added on another phone stays when food preferences are saved, and the meal plan keeps to it', async ({
  page,
}) => {
  const account = newAccount();
  const token = await registerWithPlan(account, { allergens: ['Soy'] as never[] });
  await api('/nutrition/meal-plans/generate', { token, method: 'POST' });
  await signIn(page, account);
  await openProfile(page);
  await expect(button(page, /^Food preferences/)).toBeVisible();
  await api('/users/me/onboarding', { token, method: 'PATCH', body: { allergens: ['Soy', 'Nuts'] } });

  await button(page, /^Food preferences/).click();
  await expect(button(page, 'Nuts')).toHaveAttribute('aria-pressed', 'true');
  await expectAccessible(page);
  await button(page, 'Dairy').click();
  await button(page, 'Save').click();
  await expect(page.getByText('Food preferences saved.')).toBeVisible();
  expect((await answersOf(token)).allergens).toEqual(['Soy', 'Nuts', 'Dairy']);

  const { items: recipes } = await api<{ items: Recipe[] }>('/recipes', { token });
  const { mealPlan } = await api<{ mealPlan: MealPlan }>('/nutrition/meal-plans/current', { token });
  const suitable = new Set(recipes.map(({ id }) => id));
  expect(mealPlan.items.length).toBeGreaterThan(0);
  expect(mealPlan.items.filter(({ recipeId }) => !suitable.has(recipeId))).toEqual([]);
});

test('a reminder is added from More, with the list of them beneath', async ({ page }) => {
  const account = newAccount();
  await registerWithPlan(account);
  await signIn(page, account, '/more');
  await expectAccessible(page);
  await button(page, 'Add Reminder').click();
  await expect(page).toHaveURL(/\/more\/reminder\b/);
  await page.goBack();
  await expect(page).toHaveURL(/\/more\/reminders\b/);
  await page.goBack();
  await expect(page).toHaveURL(/\/more$/);
});
