import { api, expect, expectAccessible, newAccount, openAsMember, register, signIn, test } from './journey';
import { button, dialog } from './workoutSteps';

test.use({
  launchOptions: async ({ launchOptions }, use) =>
    use({ ...launchOptions, args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'] }),
});

test('a clip is filmed in the app, looked at and sent', async ({ page }) => {
  const account = newAccount();
  const token = await register(account);
  await api('/test-controls/coach', { token, body: { fullName: 'Ravi Rao' } });
  await signIn(page, account);
  await page.goto('/train/form-analysis');
  await page.getByRole('checkbox').click();
  await button(page, 'Record').click();

  const camera = dialog(page, 'Record');
  await expectAccessible(page);
  await camera.getByRole('button', { name: 'Record' }).click();
  await expect(camera.getByText('0:09')).toBeVisible();
  await camera.getByRole('button', { name: 'Done' }).click();
  await expect(camera).toBeHidden();
  await expect(page.getByText(/^No exercise selected\s·\s\d+s/)).toBeVisible();
  await button(page, 'Submit for coach review').click();
  await expect(page.getByText('Queued for review')).toBeVisible();
});

test('on a phone held sideways, the button that takes a photo is in sight', async ({ page }) => {
  await page.setViewportSize({ width: 740, height: 320 });
  await openAsMember(page);
  await page.getByRole('tab', { name: 'Food' }).click();
  await button(page, 'Snap a meal').click();
  await expect(button(page, 'Capture')).toBeInViewport({ ratio: 1 });
});
