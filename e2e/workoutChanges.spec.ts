import { createSeededRandom } from '../src/lib/seededRandom';
import { expect, expectAccessible, goOffline, goOnline, test } from './journey';
import {
  answer,
  button,
  finishButton,
  jumpTo,
  logButton,
  logSets,
  openWorkout,
  sessionOf,
  start,
} from './workoutSteps';

const BENCH = 'Barbell Bench Press';

test('a superset is linked, done for two rounds and undone', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  await jumpTo(page, BENCH);
  await button(page, `More actions for ${BENCH}`).click();
  await expect(button(page, 'Add warm-up sets')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Superset with…').click();
  const name = 'Lat Pulldown';
  const partner = button(page, `${name}, Later`);
  await expect(partner).toBeVisible();
  await expectAccessible(page);
  await partner.click();

  const first = page.getByRole('heading', { level: 2, name: `B1 · ${BENCH}` });
  const second = page.getByRole('heading', { level: 2, name: `B2 · ${name}` });
  await expect(first).toBeVisible();
  await expect(page.getByText('Do B1 then B2, then rest')).toBeVisible();
  await expectAccessible(page);
  const skipRest = button(page, 'Skip rest');
  for (let round = 0; round < 2; round += 1) {
    await expect(first).toBeVisible();
    await logSets(page, 1);
    await expect(second).toBeVisible();
    await expect(skipRest).toBeHidden();
    await logSets(page, 1);
    await expect(skipRest).toBeVisible();
  }

  await button(page, `More actions for ${BENCH}`).click();
  await button(page, 'Remove from superset B').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('heading', { level: 2, name: BENCH, exact: true })).toBeVisible();
  const { setsOf, exercises } = await sessionOf(member);
  expect([setsOf(BENCH).length, setsOf(name).length]).toEqual([2, 2]);
  expect(exercises.map(({ supersetGroup }) => supersetGroup)).not.toContain('B');
});

test('whoever has pain in a knee finds another exercise and finishes', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  const squat = (await sessionOf(member)).exercises.find(({ exercise, phase }) => {
    return phase === 'main' && exercise.name !== BENCH;
  })!.exercise.name;
  await jumpTo(page, squat);
  await button(page, 'Pain or equipment busy?').click();
  await expect(page.getByText('Your workout is paused. Pick one.')).toBeVisible();
  await expectAccessible(page);
  await button(page, /^Something hurts/).click();
  await page.getByRole('button', { name: 'Other', exact: true }).click();
  await button(page, 'Show safer swaps').click();
  // It says the same, until it has slid away.
  await expect(page.locator('dialog')).toHaveCount(0);
  await expect(page.getByText('If pain continues, stop and speak to a professional.')).toBeVisible();
  // The swap is made, but nobody hears of it.
  const swaps = '**/workout-sessions/*/exercises/*';
  await page.route(swaps, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, /^Swap to /)
    .first()
    .click();
  await expect(page.getByText('Workout: check your connection').first()).toBeVisible();
  await page.unroute(swaps);
  await button(page, 'Keep Original Exercise').click();
  await expect(page.getByRole('heading', { level: 2, name: squat })).toBeVisible();

  await button(page, 'Pain or equipment busy?').click();
  await button(page, /^Something hurts/).click();
  await page.getByRole('button', { name: 'Knee', exact: true }).click();
  await expectAccessible(page);
  await button(page, 'Show safer swaps').click();
  await expect(page.getByText(/^Pain in your knee/)).toBeVisible();
  await expectAccessible(page);
  const chosen = button(page, /^Swap to /).first();
  const name = (await chosen.getAttribute('aria-label'))!.replace('Swap to ', '');
  await chosen.click();
  // Where it was before the other page came over it.
  await expect(page.getByRole('heading', { level: 2, name })).toBeInViewport({ ratio: 1 });
  await expect(button(page, 'Pause workout timer')).toBeVisible();
  await logSets(page, 1);

  // Now that it has a set, it can only be skipped.
  await button(page, 'Pain or equipment busy?').click();
  await expect(button(page, /^Skip to the next exercise/)).toBeVisible();
  await page.getByRole('button', { name: 'Resume workout', exact: true }).click();
  await button(page, 'Finish workout').first().click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await expect(page.getByText('Workout Complete!')).toBeVisible();
  const { status, setsOf, exercises } = await sessionOf(member);
  expect([status, setsOf(name).length]).toEqual(['completed', 1]);
  expect(exercises.map(({ exercise }) => exercise.name)).not.toContain(squat);
});

test('a swap made in the preview is found in the workout', async ({ page }) => {
  const member = await openWorkout(page);
  await button(page, `Swap ${BENCH}`).click();
  const chosen = button(page, /^Swap to /).first();
  const name = (await chosen.getAttribute('aria-label'))!.replace('Swap to ', '');
  await chosen.click();
  await expect(button(page, `Swap ${name}`)).toBeVisible();
  await start(page);
  const names = (await sessionOf(member)).exercises.map(({ exercise }) => exercise.name);
  expect(names).toContain(name);
  expect(names).not.toContain(BENCH);
});

test('an exercise added during the cool-down leaves typed numbers and warm-ups as they are', async ({
  page,
}) => {
  const member = await openWorkout(page);
  await start(page);
  const last = (await sessionOf(member)).exercises.at(-1)!.exercise.name;
  await jumpTo(page, last);
  await button(page, /^Weight in kilograms: none/).click();
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('12,5');
  await button(page, 'Done').click();
  await button(page, 'Add exercise').click();
  await page.getByRole('searchbox', { name: 'Search exercises' }).fill('CURL');
  const found = button(page, /^Add .*Curl/).first();
  await expect(found).toBeVisible();
  await expectAccessible(page);
  const name = (await found.getAttribute('aria-label'))!.replace('Add ', '');
  await found.click();
  await expect(button(page, `Log ${name} now`)).toBeVisible();
  await expect(page.getByRole('heading', { level: 2, name: last })).toBeVisible();
  await expect(button(page, 'Weight in kilograms: 12,5. Change')).toBeVisible();
  await logSets(page, 1);
  await expect.poll(async () => (await sessionOf(member)).setsOf(last)[0]?.weightKg).toBe(12.5);

  await page.reload();
  await expect(page.getByRole('heading', { level: 2, name: last })).toBeVisible();
  // At first a workout takes no press.
  await page.waitForTimeout(500);
  await jumpTo(page, name);
  await button(page, `More actions for ${name}`).click();
  await button(page, 'Remove from this workout').click();
  await answer(page, 'Remove this exercise?', 'Remove');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('heading', { level: 2, name })).toBeHidden();
});

test('a set with its effort and a note is logged without a network', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  await jumpTo(page, BENCH);
  await goOffline(page);
  await button(page, `More actions for ${BENCH}`).click();
  await button(page, 'Notes & set details').click();
  const log = button(page, 'Log Set & Start Rest');
  const reps = page.getByRole('textbox', { name: 'Reps' });
  await expect(reps, 'as in the table of the workout').toHaveValue(/^\d+$/);
  await reps.fill('');
  await expect(log).toBeDisabled();
  await page.getByRole('textbox', { name: 'Weight in kg' }).fill('62,5');
  await reps.fill('8');
  await page.getByRole('switch', { name: 'Drop Set' }).click();
  await button(page, 'Effort 9 of 10').click();
  await page.getByRole('textbox', { name: 'Set note' }).fill('slow on the way down');
  await expectAccessible(page);
  await log.click();
  await expect(button(page, 'Edit set 1, saved on this phone, waiting to sync')).toBeVisible();
  await expect(page.getByText('Set 1: drop set · “slow on the way down”')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Back to workout').click();
  await expect(button(page, /^Drop set, 62.5 × 8, saved on this phone/)).toBeVisible();
  await goOnline(page);
  await expect
    .poll(async () => (await sessionOf(member)).setsOf(BENCH))
    .toMatchObject([{ weightKg: 62.5, reps: 8, rpe: 9, isDropSet: true, note: 'slow on the way down' }]);
  await expect(logButton(page)).toBeEnabled();
  await expect(finishButton(page)).toBeVisible();
});

const STEPS = 14;

test('whatever is changed between sets, and whichever answer is lost, the workout stays whole', async ({
  page,
}) => {
  test.setTimeout(120_000);
  page.setDefaultTimeout(15_000);
  const member = await openWorkout(page, { sessionLengthMinutes: 30 });
  await start(page);
  const { below, happens, pick } = createSeededRandom(7);
  /** How many changes are still answered before an answer is lost. */
  let answersLeft = Number.POSITIVE_INFINITY;
  await page.route(/\/workout-sessions\/[^/]+\/exercises/, async (route) => {
    answersLeft -= 1;
    if (answersLeft >= 0) return route.continue();
    answersLeft = Number.POSITIVE_INFINITY;
    await route.fetch();
    return route.abort('connectionfailed');
  });

  const menuButton = button(page, /^More actions for /);
  const current = async () => (await menuButton.getAttribute('aria-label'))!.replace('More actions for ', '');
  const shown = async () => {
    const titles = await page.getByRole('heading', { level: 3 }).allTextContents();
    // Short names beside a dot are held together by blanks that don't break.
    const names = titles.map((title) => title.replace(/\s/g, ' ').replace(/^[A-Z]\d · /, ''));
    return [await current(), ...names].sort();
  };
  const dismiss = async () => {
    const ok = page.getByRole('button', { name: 'OK', exact: true });
    if (await ok.isVisible()) await ok.click();
  };
  const logged = new Map<string, number>();
  const looseLetters = new Set<string>();

  const changes = {
    'Add exercise': async () => {
      const found = page.getByRole('dialog').getByRole('button', { name: /^Add / });
      await found.nth(below(8)).click();
    },
    'Replace exercise': async () => {
      await button(page, /^Swap to /)
        .first()
        .click();
      const back = page.getByRole('button', { name: 'Back', exact: true });
      await expect(menuButton.or(page.getByText('Workout: check your connection')).first()).toBeVisible();
      if (!(await menuButton.isVisible())) await back.click();
    },
    'Superset with…': async () => {
      const partners = page.getByRole('dialog').getByRole('button', { name: /, (Later|Earlier)$/ });
      await expect(partners.first()).toBeVisible();
      await partners.nth(below(await partners.count())).click();
    },
    'Remove from superset': async () => {},
    'Remove from this workout': async () => answer(page, 'Remove this exercise?', 'Remove'),
  };

  for (let step = 0; step < STEPS; step += 1) {
    const before = await current();
    if (step % 2 === 0) {
      if (await logButton(page).isVisible()) {
        await logButton(page).click();
        logged.set(before, (logged.get(before) ?? 0) + 1);
      }
      const others = button(page, /^Log .* now$/);
      if (happens(0.5)) await others.nth(below(await others.count())).click();
      await page.waitForTimeout(600);
      continue;
    }
    const isLost = happens(1 / 3);
    if (isLost) answersLeft = below(2);
    const names = Object.keys(changes) as (keyof typeof changes)[];
    let name: keyof typeof changes = 'Add exercise';
    if (happens(0.25)) await button(page, 'Add exercise').click();
    else {
      await menuButton.click();
      const menu = page.getByRole('dialog');
      await expect(menu.getByRole('button', { name: 'Notes & set details' })).toBeVisible();
      const labels = await menu.getByRole('button').evaluateAll((rows) => rows.map((row) => row.ariaLabel));
      const offered = names.filter((each) => labels.some((label) => label?.startsWith(each)));
      if (offered.length === 0) {
        await page.keyboard.press('Escape');
        continue;
      }
      name = pick(offered);
      await menu.getByRole('button', { name }).click();
    }
    await changes[name]();
    // It can be pressed again once the change is over, whatever became of it.
    await expect(page.getByRole('button', { name: 'Add exercise', exact: true })).toBeEnabled();
    await dismiss();

    await expect
      .poll(async () => {
        const { exercises } = await sessionOf(member);
        const there = exercises.map(({ exercise }) => exercise.name).sort();
        const here = await shown();
        return String(here) === String(there) ? 'the same list' : { here, there };
      })
      .toBe('the same list');
    answersLeft = Number.POSITIVE_INFINITY;

    const { exercises, setsOf } = await sessionOf(member);
    const rows = exercises.map(({ exercise }) => exercise.name);
    expect(new Set(rows).size, 'no exercise twice').toBe(rows.length);
    for (const [exercise, count] of logged) expect(setsOf(exercise), exercise).toHaveLength(count);
    if (rows.includes(before)) expect(await current(), `${name} keeps the place`).toBe(before);
    for (const { supersetGroup: letter } of exercises) {
      const isAlone = exercises.filter(({ supersetGroup }) => supersetGroup === letter).length === 1;
      if (!letter || !isAlone) continue;
      if (isLost && name === 'Superset with…') looseLetters.add(letter);
      expect(looseLetters, `${letter} is alone after ${name}`).toContain(letter);
    }
  }
});
