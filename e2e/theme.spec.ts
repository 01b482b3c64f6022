import { mkdirSync, writeFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import {
  api,
  expect,
  logIn,
  newAccount,
  register,
  registerWithPlan,
  signIn,
  switchTheme,
  test,
} from './journey';

/** Softened edges may come out a little differently each time; a colour that didn't change is far off. */
const FEW_STEPS = 8;

/** How far two pictures lie apart where they differ most, in steps of 255. */
const largestDifference = async (page: Page, pictures: Buffer[]) => {
  const canvas = await page.context().newPage();
  const difference = await canvas.evaluate(
    async (sources) => {
      const [one, other] = await Promise.all(
        sources.map(async (source) => {
          const image = new Image();
          image.src = source;
          await image.decode();
          const drawing = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
          drawing.drawImage(image, 0, 0);
          return drawing.getImageData(0, 0, image.width, image.height).data;
        }),
      );
      if (one!.length !== other!.length) return 255;
      return one!.reduce((most, value, index) => Math.max(most, Math.abs(value - other![index]!)), 0);
    },
    pictures.map((picture) => `data:image/png;base64,${picture.toString('base64')}`),
  );
  await canvas.close();
  return difference;
};

const expectAlike = async (page: Page, name: string, switched: Buffer, fresh: Buffer) => {
  if ((await largestDifference(page, [switched, fresh])) <= FEW_STEPS) return;
  mkdirSync('e2e/screenshots', { recursive: true });
  writeFileSync(`e2e/screenshots/${name}, switched.png`, switched);
  writeFileSync(`e2e/screenshots/${name}, opened anew.png`, fresh);
  expect.soft(name, 'see the two pictures in e2e/screenshots').toBe('as if opened anew');
};

const photograph = async (page: Page, part: Page | Locator = page) => {
  await page.mouse.move(0, 0);
  await page.evaluate(() => (document.activeElement as HTMLElement | null)?.blur());
  return part.screenshot({ animations: 'disabled', caret: 'hide' });
};

const STANDS_STILL = 3;

/** A page is drawn in steps, while its answers and pictures arrive. */
const untilStill = async (page: Page) => {
  let last = await photograph(page);
  for (let same = 0, tries = 0; same < STANDS_STILL && tries < 40; tries++) {
    await page.waitForTimeout(100);
    const next = await photograph(page);
    same = next.equals(last) ? same + 1 : 0;
    last = next;
  }
};

/** What the phone shows once it turned light or dark, beside the same page opened anew in that look. */
const expectToRedraw = async (page: Page, name: string, settled: () => Promise<unknown>) => {
  await untilStill(page);
  for (const scheme of ['dark', 'light'] as const) {
    await switchTheme(page, scheme);
    const switched = await photograph(page);
    await page.reload();
    await settled();
    await page.evaluate(() => document.fonts.ready);
    await untilStill(page);
    await expectAlike(page, `${name}, turned ${scheme}`, switched, await photograph(page));
  }
};

test('pages look after a change of theme as if they had been opened in it', async ({ page }) => {
  test.slow(); // opens each page three times
  const account = newAccount();
  const token = await registerWithPlan(account);
  const { now } = await api<{ now: string }>('/test-controls/clock', { token, body: { minutes: 0 } });
  await page.clock.setFixedTime(now);
  const button = (name: string | RegExp) => page.getByRole('button', { name });

  await page.goto('/');
  const splash = () => expect(button('Get Started')).toBeVisible();
  await splash();
  await expectToRedraw(page, 'Splash', splash);

  await logIn(page, account);
  const tab = (name: string) => page.getByRole('tab', { name });
  const today = () => expect(page.getByText(/^Week 1 of/)).toBeVisible();
  await today();
  // By key: it can't be tapped in its first half second, and a second try of a tap scrolls the list.
  await button('Hide setup checklist').press('Enter');
  await expect(button('Hide setup checklist')).toBeHidden();
  await expectToRedraw(page, 'Today', today);
  const pages = {
    Workouts: ['Quick Start', 'Active Programs'],
    Food: ['Nutrition'],
    Recovery: ['Connect a device', 'Not enough data yet', 'Heart rate', 'Trends'],
    More: ['More'],
  };
  for (const [name, titles] of Object.entries(pages)) {
    await tab(name).click();
    const opened = async () => {
      await expect(tab(name)).toHaveAttribute('aria-selected', 'true');
      for (const title of titles) {
        await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible();
      }
    };
    await opened();
    await expectToRedraw(page, name, opened);
  }

  const { plan } = await api<{ plan: { programId: string } }>('/plans/current', { token });
  const { workouts } = await api<{ workouts: { id: string }[] }>(`/programs/${plan.programId}`, { token });
  await page.goto(`/train/workout?workoutId=${workouts[0]!.id}`);
  const preview = () => expect(button('Start Workout')).toBeVisible();
  await preview();
  await expectToRedraw(page, 'Workout', preview);

  await button('Start Workout').click();
  const running = () => expect(button('Log set 1')).toBeEnabled();
  await running();
  await expectToRedraw(page, 'Running workout', running);
});

test('a contrast theme leaves to be seen on which days a reminder comes', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active' });
  const account = newAccount();
  await register(account);
  await signIn(page, account, '/more/reminder');
  const sunday = page.getByRole('button', { name: 'Sunday', pressed: true });
  const chosen = await photograph(page, sunday);
  await sunday.click();
  const left = page.getByRole('button', { name: 'Sunday', pressed: false });
  expect(await largestDifference(page, [chosen, await photograph(page, left)])).toBeGreaterThan(100);
});

test('a half-filled sign-up stays when the phone turns dark', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Get Started' }).click();
  const name = page.getByRole('textbox', { name: 'Full name' });
  const password = page.getByLabel('Password, minimum 8 characters');
  await password.fill('half a pass');
  await name.fill('Asha Ver');
  await switchTheme(page, 'dark');
  await expect(name).toBeFocused();
  await page.keyboard.type('ma');
  await expect(name).toHaveValue('Asha Verma');
  await expect(password).toHaveValue('half a pass');
});

test('half-answered questions stay when the phone turns dark', async ({ page }) => {
  const account = newAccount();
  await register(account, { onboarded: false });
  await page.goto('/');
  await logIn(page, account);
  await page.getByRole('radio', { name: 'Female' }).click();
  await page.getByRole('button', { name: 'Select date of birth' }).click();
  const sheet = page.getByRole('dialog', { name: 'Date of birth' });
  await sheet.getByLabel('Year', { exact: true }).fill('1990');
  await sheet.getByLabel('Day', { exact: true }).fill('7');
  await switchTheme(page, 'dark');
  await expect(sheet.getByLabel('Day', { exact: true })).toHaveValue('7');
  await expect(sheet.getByLabel('Year', { exact: true })).toHaveValue('1990');
  await sheet.getByLabel('Month', { exact: true }).fill('3');
  await sheet.getByRole('button', { name: 'Save' }).click();
  await expect(sheet).toBeHidden();
  const weight = page.getByRole('textbox', { name: 'Weight in kilograms' });
  // Typed and not yet taken over, as long as the field has the focus.
  await weight.fill('64,');
  await switchTheme(page, 'light');
  await expect(weight).toBeFocused();
  await expect(weight).toHaveValue('64.');
  await expect(page.getByRole('radio', { name: 'Female' })).toBeChecked();
});

test('building blocks look after a change of theme as if they had been opened in it', async ({ page }) => {
  test.slow(); // opens every section twice in two looks
  await page.clock.setFixedTime('2026-12-09T08:30:00+05:30');
  const menu = page.getByRole('navigation').getByRole('button');
  const section = page.getByRole('main');
  const open = async (query: string) => {
    await page.setViewportSize({ width: 390, height: 844 });
    await page.goto(`/gallery?${query}`);
    await menu.first().waitFor();
    await page.evaluate(() => document.fonts.ready);
    const height = await section.evaluate(({ scrollHeight }) => scrollHeight);
    await page.setViewportSize({ width: 390, height: Math.min(height + 100, 8000) });
  };
  await open('');
  for (const name of await menu.allTextContents()) {
    // It films its own clip, each time a new one.
    if (name === 'Video') continue;
    const at = `section=${encodeURIComponent(name)}`;
    await open(`${at}&scheme=dark&accent=neon`);
    const fresh = await photograph(page, section);
    await open(`${at}&scheme=light&accent=terracotta`);
    await page.getByRole('button', { name: 'Dark', exact: true }).click();
    await page.getByRole('button', { name: 'neon', exact: true }).click();
    const switched = await photograph(page, section);
    await expectAlike(page, name, switched, fresh);
  }

  for (const name of ['Sheet with a field', 'Sheet that scrolls']) {
    const openSheet = async (look: string) => {
      await open(`section=Sheets&${look}`);
      await page.getByRole('button', { name }).click();
      await expect(page.getByRole('dialog')).toBeVisible();
    };
    await openSheet('scheme=dark&accent=neon');
    const fresh = await photograph(page);
    await openSheet('scheme=light&accent=terracotta');
    // The sheet lies over these.
    for (const chip of ['Dark', 'neon']) await page.getByText(chip, { exact: true }).dispatchEvent('click');
    await expectAlike(page, name, await photograph(page), fresh);
  }
});
