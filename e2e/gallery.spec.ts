import type { Locator, Page } from '@playwright/test';
import { expect, seriousFaults, test } from './journey';

const UNNAMED_CONTROL =
  /^ *- (button|link|textbox|searchbox|checkbox|radio|switch|slider|spinbutton|combobox|tab|img)( \[[^\]]*\])*:?$/m;
// React Native's own, always within a control that has a name.
const SPINNER = /- progressbar:\n *- img/g;

const LOOKS = {
  light: '',
  dark: 'scheme=dark&accent=blue',
  'light with larger text': 'accent=terracotta&largeText',
  'dark, narrow, with long words and larger text': 'scheme=dark&accent=neon&narrow&longWords&largeText',
};

/** Controls that a finger can miss: beside their middle, nothing takes its touch where 48 points should. */
const smallTargets = (section: Locator) =>
  section.evaluate((main) => {
    const control = '[tabindex="0"], button, a, input, textarea';
    return [...main.querySelectorAll('[tabindex="0"]:not([aria-disabled="true"])')]
      .filter((element) => {
        const { x, y, width, height } = element.getBoundingClientRect();
        const hit = (across: number, down: number) =>
          document.elementFromPoint(x + width / 2 + across, y + height / 2 + down);
        if (!element.contains(hit(0, 0))) return false; // scrolled out of a frame
        // Beyond the window's edge, where a row goes on, there is nothing to hit.
        return [hit(-23, 0), hit(23, 0), hit(0, -23), hit(0, 23)].some(
          (found) => found && !found.closest(control),
        );
      })
      .map((element) => element.getAttribute('aria-label') ?? element.textContent);
  });

for (const [look, query] of Object.entries(LOOKS)) {
  test(`building blocks, ${look}: controls have names and room for a finger, nothing is too wide`, async ({
    page,
  }) => {
    test.slow(); // draws and photographs every section
    const width = look.includes('narrow') ? 320 : 390;
    await page.setViewportSize({ width, height: 844 });
    await page.goto(`/gallery?${query}`);
    const section = page.getByRole('main');
    const menu = page.getByRole('navigation').getByRole('button');
    await menu.first().waitFor();

    for (const name of await menu.allTextContents()) {
      await menu.getByText(name, { exact: true }).click();
      const controls = (await section.ariaSnapshot()).replace(SPINNER, '');
      expect.soft(controls, name).not.toMatch(UNNAMED_CONTROL);

      expect.soft(await seriousFaults(page), name).toEqual([]);

      const size = await section.evaluate(({ scrollWidth, scrollHeight }) => ({ scrollWidth, scrollHeight }));
      expect.soft(size.scrollWidth, name).toBeLessThanOrEqual(width);

      // For people to look at: one picture of each section in each look.
      await page.setViewportSize({ width, height: Math.min(size.scrollHeight + 100, 8000) });
      expect.soft(await smallTargets(section), name).toEqual([]);
      await page.screenshot({ path: `e2e/screenshots/${name} - ${look}.png`, animations: 'disabled' });
      await page.setViewportSize({ width, height: 844 });
    }
  });
}

test('a sheet holds the focus, gives it back, and closes in every way', async ({ page }) => {
  await page.goto('/gallery?section=Sheets');
  const opener = page.getByRole('button', { name: 'Sheet with a field' });
  const sheet = page.getByRole('dialog', { name: 'Rename routine' });

  await opener.click();
  await expect(sheet).toBeVisible();
  const pressTabTo = async (...names: string[]) => {
    for (const name of names) {
      await page.keyboard.press('Tab');
      await expect(sheet.getByLabel(name, { exact: true })).toBeFocused();
    }
  };
  await pressTabTo('Name', 'Save', 'Close sheet');
  // Beyond the last lies the browser's own bar, never the page.
  await page.keyboard.press('Tab');
  await pressTabTo('Close', 'Name');
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(opener).toBeFocused();

  for (const close of ['Close', 'Close sheet', 'Save']) {
    await opener.click();
    await sheet.getByRole('textbox').focus();
    await sheet.getByRole('button', { name: close, exact: true }).click();
    await expect(sheet).toBeHidden();
  }
});

test('a sheet opened while one slides away is new and has the keyboard to itself', async ({ page }) => {
  await page.goto('/gallery?section=Sheets');
  await page.getByRole('button', { name: 'Sheet that scrolls' }).click();
  const leaving = page.getByRole('dialog', { name: 'Choose an exercise' });
  const close = leaving.getByRole('button', { name: 'Close', exact: true });
  await close.click({ trial: true });
  // On a busy machine the one is still there when the other is in use.
  const tools = await page.context().newCDPSession(page);
  await tools.send('Animation.enable');
  await tools.send('Animation.setPlaybackRate', { playbackRate: 0.1 });
  await close.click();
  await page.getByRole('button', { name: 'Sheet with a field' }).click();
  const field = page.getByRole('textbox', { name: 'Name' });
  await field.fill('Legs');
  await page.keyboard.type(' and');
  await expect(page.getByText('Exercise 20')).toHaveCount(0);
  await page.keyboard.type(' back');
  await expect(field).toHaveValue('Legs and back');

  // Opened again while it slides away itself, it begins afresh.
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'Sheet with a field' }).click();
  await expect(field).toHaveValue('Monday strength');
});

test('the header of a sheet stands still above a long list', async ({ page }) => {
  await page.goto('/gallery?section=Sheets');
  await page.getByRole('button', { name: 'Sheet that scrolls' }).click();
  const sheet = page.getByRole('dialog', { name: 'Choose an exercise' });
  const title = sheet.getByRole('heading');
  // A click waits until the sheet has slid into place.
  await title.click({ trial: true });
  const before = await title.boundingBox();
  expect(before!.y).toBeGreaterThan(844 * 0.2);

  await sheet.getByRole('button', { name: 'Exercise 20' }).scrollIntoViewIfNeeded();
  await expect(sheet.getByRole('button', { name: 'Exercise 20' })).toBeInViewport();
  expect(await title.boundingBox()).toEqual(before);
});

const swipe = async (page: Page, name: string, distance: number) => {
  const row = page.getByRole('button', { name, exact: true });
  await row.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await row.boundingBox())!;
  const start = x + width - 40;
  await page.mouse.move(start, y + height / 2);
  await page.mouse.down();
  for (let step = 1; step <= 10; step += 1) {
    await page.mouse.move(start - (distance * step) / 10, y + height / 2);
    await page.waitForTimeout(20); // a slow hand: speed alone would dismiss, too
  }
  await page.mouse.up();
};

test('a row is swiped away, springs back, or comes back when its dismissal fails', async ({ page }) => {
  await page.goto('/gallery?section=Rows');
  const row = (name: string) => page.getByRole('button', { name, exact: true });
  const water = row('Drink a glass of water');

  await swipe(page, 'Drink a glass of water', 60);
  await expect(page.getByText('Dismiss', { exact: true })).toBeHidden();
  await expect(water).toBeVisible();
  await expect(page.getByText('Opened')).toBeHidden();

  await swipe(page, 'Drink a glass of water', 200);
  await expect(water).toBeHidden();

  for (let attempt = 1; attempt <= 2; attempt += 1) {
    await swipe(page, 'This one fails', 200);
    await expect(page.getByRole('alert')).toHaveText('Could not dismiss it');
    await expect(row('This one fails')).toBeVisible();
    await expect(page.getByRole('alert')).toBeHidden();
  }

  await row('Stretch for five minutes').focus();
  await page.keyboard.press('Delete');
  await expect(row('Stretch for five minutes')).toBeHidden();
  await expect(row('Log your lunch')).toBeFocused();
});

test('a stepper goes on while it is held, and stops with the mouse, the finger or the key', async ({
  page,
}) => {
  await page.goto('/gallery?section=Pickers');
  const more = page.getByRole('button', { name: 'Increase Weight' });
  await more.scrollIntoViewIfNeeded();
  const value = async () => Number.parseFloat((await page.getByText(/^[\d.]+ kg$/).textContent()) ?? '');
  const { x, y } = (await more.boundingBox())!;
  const touch = await page.context().newCDPSession(page);
  const point = (type: string, touchPoints: object[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints } as never);

  const ways: [string, press: () => Promise<unknown>, letGo: () => Promise<unknown>][] = [
    ['mouse', () => page.mouse.down(), () => page.mouse.up()],
    ['mouse that slides off', () => page.mouse.down(), () => page.mouse.move(x, y - 200)],
    ['finger', () => point('touchStart', [{ x: x + 20, y: y + 20 }]), () => point('touchEnd', [])],
    ['key', () => page.keyboard.down('Enter'), () => page.keyboard.up('Enter')],
  ];
  for (const [way, press, letGo] of ways) {
    await page.mouse.move(x + 20, y + 20);
    await more.focus();
    const before = await value();
    await press();
    // The keyboard repeats a key by itself, Playwright doesn't.
    if (way === 'key') for (let time = 0; time < 5; time += 1) await press();
    await expect.poll(value, way).toBeGreaterThan(before + 4 * 2.5);
    await letGo();
    await page.waitForTimeout(200);
    const after = await value();
    await page.waitForTimeout(300);
    expect(await value(), way).toBe(after);
    await page.mouse.up();
  }
});
