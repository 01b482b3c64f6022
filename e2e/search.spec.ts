import type { Page } from '@playwright/test';
import { expect, expectAccessible, openAsMember, test } from './journey';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page) => page.getByRole('searchbox', { name: 'Search workouts, recipes, coaches...' });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('one field leads to a programme, an exercise, a recipe and a coach, and remembers what was found', async ({
  page,
}) => {
  await openAsMember(page);
  await button(page, 'Search').click();
  await expect(button(page, /^Workouts, \d+ structured sessions$/)).toBeVisible();
  await expect(button(page, /, featured workout$|, popular workout$/)).toBeVisible();
  await expectAccessible(page);

  const open = async (typed: string, result: RegExp, page_: () => Promise<void>) => {
    await field(page).fill(typed);
    await button(page, result).first().click();
    await page_();
    // The programmes have tabs of their own.
    await page.getByRole('tab', { name: 'Today' }).last().click();
  };
  await open('fat loss', /^Quvera Fat Loss Reset, 12 weeks$/, () => expect(page).toHaveURL(/\/programs$/));
  await open('pull up', /^Pull-Up, Back · Bodyweight$/, () => expect(heading(page, 'Pull-Up')).toBeVisible());
  await open('POHA', /^Kanda poha with peanuts, \d+ kcal · \d+ min$/, () =>
    expect(heading(page, 'Kanda poha with peanuts')).toBeVisible(),
  );
  await open('Ravi Rao', /^Ravi Rao, /, () => expect(page.getByText('Ravi Rao').last()).toBeVisible());

  await field(page).fill('poha');
  await expect(heading(page, 'RECIPES')).toBeVisible();
  await expectAccessible(page);
  await page.keyboard.press('Enter');
  await field(page).fill('a word that nobody knows');
  await expect(page.getByText('Nothing matched "a word that nobody knows".')).toBeVisible();
  await expectAccessible(page);

  await page.reload();
  await expect(button(page, /^Search again for /)).toHaveText(['poha', 'Ravi Rao', 'pull up', 'fat loss']);
  await button(page, 'Search again for pull up').click();
  await expect(field(page)).toHaveValue('pull up');
  await field(page).fill('');
  await button(page, 'Clear recent searches').click();
  await expect(button(page, /^Search again for /)).toHaveCount(0);
});
