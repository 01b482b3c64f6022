import type { Page } from '@playwright/test';
import type { Exercise } from '../src/api/training/exercises';
import { formCues } from '../src/features/workout/running/cues/formCues';
import {
  api,
  enlargeText,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  keptOnPhone,
  tapHastily,
  tapNotification,
  test,
} from './journey';
import {
  answer,
  button,
  dialog,
  finishButton,
  jumpTo,
  logButton,
  logSets,
  numbers,
  openWorkout,
  sessionOf,
  start,
} from './workoutSteps';

test('a whole workout, set by set, with a look at something else in between', async ({ page }) => {
  const member = await openWorkout(page, { sessionLengthMinutes: 30 });
  await expect(button(page, 'Start Workout')).toBeVisible();
  await expectAccessible(page);
  await start(page);
  await logSets(page, 1);
  await expectAccessible(page);
  await page.goBack();
  await expect(dialog(page, 'Leave workout?')).toBeVisible();
  await expectAccessible(page);
  await answer(page, 'Leave workout?', 'Leave for now');
  const today = page.getByRole('tab', { name: 'Today' }).last();
  const resume = button(page, 'Resume session');
  await today.click();
  await resume.click();
  await expect(finishButton(page)).toBeVisible();
  await tapNotification(page, { deepLink: '/train/plan-proposal' });
  await answer(page, 'Leave workout?', 'Leave for now');
  await expect(page).toHaveURL('/train');
  await today.click();
  await resume.click();

  const next = button(page, 'Next exercise');
  for (;;) {
    if (await logButton(page).isVisible()) await logButton(page).click();
    else if (await next.isVisible()) await next.click();
    else break;
  }
  // The second tap of a hasty finger falls on what leads away from the summary.
  await tapHastily(page, finishButton(page), page.getByText('Workout Complete!'));
  await expect(button(page, 'Review sets')).toBeVisible();
  await expectAccessible(page);
  // And here on the tab bar.
  await button(page, 'Back to Workouts').dblclick();
  await expect(page).toHaveURL('/train');
  await today.click();
  await expect(page.getByText('Workout completed')).toBeVisible();
  await expectAccessible(page);
  await expect(resume).toBeHidden();

  const { status, setLogs, exercises } = await sessionOf(member);
  expect(status).toBe('completed');
  expect(setLogs.length).toBe(exercises.reduce((sum, { targetSets }) => sum + targetSets, 0));
  expect(new Set(setLogs.map((set) => `${set.exerciseId} ${set.setNumber}`)).size).toBe(setLogs.length);
});

test('warm-ups, changed numbers and a deleted set reach the server as they stand in the table', async ({
  page,
}) => {
  const member = await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await button(page, /^Weight in kilograms: none/).click();
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('60');
  await button(page, 'Plus 2.5 kilograms').click();
  await expectAccessible(page);
  await button(page, 'Done').click();
  await button(page, 'Add warm-up sets').click();
  await button(page, 'Log warm-up set, 25 × 10').click();
  await logSets(page, 2);
  await expectAccessible(page);
  await button(page, /^Set 2, 62.5 × \d+, logged/).click();
  await expect(button(page, 'Delete')).toBeVisible();
  await expectAccessible(page);
  await button(page, 'Delete').click();
  await expect(dialog(page, 'Delete this set?')).toBeVisible();
  await expectAccessible(page);
  await answer(page, 'Delete this set?', 'Delete');
  await expect(page.getByText('Set deleted')).toBeVisible();

  const sets = (await sessionOf(member)).setsOf('Barbell Bench Press');
  expect(sets.map(({ weightKg, isWarmup }) => [weightKg, isWarmup])).toEqual([
    [25, true],
    [62.5, false],
  ]);
});

test('a workout goes on without the server, also when the app is opened again', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await logSets(page, 1);
  const waiting = button(page, /waiting to sync. Edit$/);
  await expect(button(page, /^Set 1, .*logged. Edit$/)).toBeVisible();
  const control = (trouble: string | null) =>
    api('/test-controls/set-trouble', { token: member.token, body: { trouble } });
  // The server keeps this set, but its answer never arrives.
  await control('set cut off');
  await logSets(page, 1);
  await expect(waiting).toHaveCount(1);
  await control(null);

  await goOffline(page);
  await logSets(page, 1);
  await expect(waiting).toHaveCount(2);
  await page.reload();
  await expect(waiting).toHaveCount(2);
  await logSets(page, 1);
  await expect(waiting).toHaveCount(3);
  await expectAccessible(page);

  await goOnline(page);
  await expect(waiting).toHaveCount(0);
  const { setsOf } = await sessionOf(member);
  expect(numbers(setsOf('Barbell Bench Press')).map(([number]) => number)).toEqual([1, 2, 3, 4]);
});

test('with sets that wait, a workout can be left but neither finished nor discarded', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  await goOffline(page);
  await logSets(page, 1);
  await button(page, 'Finish workout').click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await expect(dialog(page, "Finish when you're back online")).toContainText('1 set is saved on this phone');
  await answer(page, "Finish when you're back online", 'OK');

  await button(page, 'Abandon workout').click();
  await answer(page, 'Discard this workout?', 'Discard workout');
  await answer(page, "Your sets haven't synced yet", 'OK');

  await page.goBack();
  await expect(dialog(page, 'Leave workout?')).toContainText('Sets waiting to sync stay on this phone');
  await answer(page, 'Leave workout?', 'Leave for now');
  await expect(button(page, 'Start Workout')).toBeVisible();

  await goOnline(page);
  await expect.poll(async () => (await sessionOf(member)).setLogs.length).toBe(1);
  await button(page, 'Start Workout').click();
  await expect(page.getByText('Resumed from where you left off')).toBeVisible();
  await button(page, 'Abandon workout').click();
  await answer(page, 'Discard this workout?', 'Discard workout');
  await expect(page).toHaveURL('/train');
  expect((await sessionOf(member)).status).toBe('abandoned');
});

test('a superset is done by turns, with a rest after each round', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  const { exercises } = await sessionOf(member);
  const pair = exercises.filter(({ supersetGroup }) => supersetGroup === 'A');
  const [first, second] = pair.map(({ exercise }) => exercise.name);
  const rest = button(page, 'Skip rest');
  await button(page, `Log ${first} now`).click();
  for (let round = 1; round <= 2; round += 1) {
    await expect(page.getByRole('heading', { name: `A1 · ${first}`, level: 2 })).toBeVisible();
    await logSets(page, 1);
    await expect(page.getByRole('heading', { name: `A2 · ${second}`, level: 2 })).toBeVisible();
    await expect(rest).toBeHidden();
    await logSets(page, 1);
    await expect(rest).toBeVisible();
  }
  const { setsOf } = await sessionOf(member);
  expect([setsOf(first!).length, setsOf(second!).length]).toEqual([2, 2]);
});

test('a timed set is logged in the unit in which it is planned', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  const { exercises } = await sessionOf(member);
  const timed = exercises.find(({ targetSeconds }) => (targetSeconds ?? 0) >= 120)!;
  await expect(page.getByRole('heading', { name: timed.exercise.name, level: 2 })).toBeVisible();
  await button(page, /^Reps .*Change$/).click();
  await button(page, 'Increase min').click();
  await button(page, 'Done').click();
  await logSets(page, 1);
  const minutes = Math.round(timed.targetSeconds! / 60) + 1;
  await expect
    .poll(async () => (await sessionOf(member)).setLogs)
    .toMatchObject([{ reps: 0, durationSeconds: minutes * 60 }]);
});

test('pounds are for the sheet of a logged set and the summary; the table stays in kilograms', async ({
  page,
}) => {
  const member = await openWorkout(page, { settings: { weightUnit: 'lb' } });
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await button(page, /^Weight in kilograms: none/).click();
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('20');
  await button(page, 'Done').click();
  await logSets(page, 1);
  await button(page, /^Set 1, 20 × \d+, logged/).click();
  const weight = page.getByRole('textbox', { name: 'Weight (lb)' });
  await expect(weight).toHaveValue('44.1');
  await weight.fill('100');
  await page.getByRole('textbox', { name: 'Reps' }).fill('10');
  await button(page, 'Save').click();
  await expect(button(page, 'Set 1, 45.36 × 10, logged. Edit')).toBeVisible();

  await button(page, 'Finish workout').click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await expect(page.getByText('1,000 lb', { exact: true })).toBeVisible();
  expect(numbers((await sessionOf(member)).setLogs)).toEqual([[1, 45.36, 10]]);
});

test('a refused set gives its numbers back', async ({ page }) => {
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  const refusal = { error: { code: 'too_many_sets', message: 'A workout has at most 1000 sets.' } };
  await page.route(/\/sets$/, (route) => route.fulfill({ status: 422, json: refusal }));
  await button(page, /^Weight in kilograms: none/).click();
  await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill('70');
  await button(page, 'Done').click();
  await logSets(page, 1);
  await expect(dialog(page, "Couldn't log that set")).toContainText('at most 1000 sets');
  await answer(page, "Couldn't log that set", 'OK');
  await expect(button(page, 'Weight in kilograms: 70. Change')).toBeVisible();
  // There was no rest before this set.
  await expect(button(page, 'Skip rest')).toBeHidden();
});

test('a phone that turns dark takes nothing from a running workout', async ({ page }) => {
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await logSets(page, 1);
  const typeWeight = async (kg: string) => {
    await button(page, /^Weight .*Change$/).click();
    await page.getByRole('textbox', { name: 'Weight in kilograms' }).fill(kg);
  };
  await typeWeight('72.5');
  await button(page, 'Done').click();
  const entered = button(page, 'Weight in kilograms: 72.5. Change');
  await expect(entered).toBeVisible();
  await typeWeight('80');

  const restLeft = async () => {
    const spoken = await page.getByLabel(/seconds of rest left$/).getAttribute('aria-label');
    return Number.parseInt(spoken ?? '', 10);
  };
  const background = () =>
    page.getByRole('dialog').evaluate((sheet) => {
      const drawn = [...sheet.querySelectorAll('*')].map((part) => getComputedStyle(part).backgroundColor);
      return drawn.join();
    });
  const [before, light] = [await restLeft(), await background()];
  await page.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(background).not.toBe(light);
  // A rest begun anew would have more left than this.
  await expect.poll(restLeft).toBeLessThan(before - 1);
  await expect(page.getByRole('textbox', { name: 'Weight in kilograms' })).toHaveValue('80');
  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(entered).toBeVisible();
});

test('whoever opens the app anew without a network goes on with the workout from Today', async ({ page }) => {
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await logSets(page, 1);
  await expect(button(page, /^Set 1, .*logged. Edit$/)).toBeVisible();
  await expect.poll(() => keptOnPhone(page)).toMatch(/"setLogs":\[\{/);
  await goOffline(page);
  await page.goto('/');
  await expect(page.getByText('1 set synced')).toBeVisible();
  await button(page, 'Resume workout').click();
  await expect(logButton(page)).toBeEnabled();
  await logSets(page, 1);
  await expect(button(page, /^Set 2, .*waiting to sync. Edit$/)).toBeVisible();
});

test('a workout left open in the evening can be gone on with in the morning, and counts by itself', async ({
  page,
}) => {
  const now = new Date();
  await page.clock.install({ time: now });
  const member = await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  await logSets(page, 1);
  await expect(button(page, /^Set 1, .*logged. Edit$/)).toBeVisible();
  await expect.poll(() => keptOnPhone(page)).toMatch(/"setLogs":\[\{/);

  // Saved answers are thrown away after a day.
  const hours = 23;
  await api('/test-controls/clock', { token: member.token, body: { minutes: hours * 60 } });
  await goOffline(page);
  await page.clock.setSystemTime(new Date(now.getTime() + hours * 3_600_000));
  await page.goto('/train/history');
  await button(page, /In progress$/).click();
  await button(page, 'Resume workout').click();
  await logSets(page, 1);
  await expect(button(page, /^Set 2, .*waiting to sync. Edit$/)).toBeVisible();

  await goOnline(page);
  await page.goto('/train/history');
  const counted = async () => {
    const { status, setLogs } = await sessionOf(member);
    return [status, setLogs.length];
  };
  await expect.poll(counted).toEqual(['completed', 2]);
});

test('a workout is open once, and whoever comes back to it finds what they were typing', async ({ page }) => {
  const { workout } = await openWorkout(page);
  await start(page);
  await button(page, /^More actions for /).click();
  await button(page, 'Notes & set details').click();
  const note = page.getByRole('textbox', { name: 'Set note' });
  await note.fill('left knee');
  await tapNotification(page, { deepLink: '/today' });
  await button(page, 'Resume session').click();
  await expect(note).toHaveValue('left knee');
  await tapNotification(page, { deepLink: `/train/workout?workoutId=${workout.id}` });
  await button(page, 'Start Workout').click();
  await expect(note).toHaveValue('left knee');

  await button(page, 'Back to workout').click();
  await button(page, 'Finish workout').first().click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await button(page, 'Back to Workouts').click();
  await expect(page).toHaveURL('/train');
});

test('a start that is answered late leaves the member where they have gone', async ({ page }) => {
  await openWorkout(page);
  await page.route(/\/workouts\/[^/]+\/sessions$/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return route.continue();
  });
  await button(page, 'Start Workout').click();
  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(button(page, 'Resume session')).toBeVisible();
  await expect(page).toHaveURL(/today/);
});

test('a finish that is answered late leaves the member where they have gone', async ({ page }) => {
  const member = await openWorkout(page);
  await start(page);
  await page.route(/\/complete$/, async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1500));
    return route.continue();
  });
  const answered = page.waitForResponse(/\/complete$/);
  await button(page, 'Finish workout').click();
  await answer(page, 'Finish this workout now?', 'Finish workout');
  await page.goBack();
  await answer(page, 'Leave workout?', 'Leave for now');
  await answered;
  await page.waitForTimeout(500);
  await expect(button(page, 'Start Workout')).toBeVisible();
  expect((await sessionOf(member)).status).toBe('completed');
});

for (const arrives of [true, false]) {
  const story = arrives ? 'whose answer is lost' : 'that never arrives';
  test(`after a finish ${story} the workout goes on, and every set counts once`, async ({ page }) => {
    const member = await openWorkout(page);
    await start(page);
    await jumpTo(page, 'Barbell Bench Press');
    await logSets(page, 1);
    await expect(button(page, /^Set 1, .*logged. Edit$/)).toBeVisible();
    const finish = async () => {
      await button(page, 'Finish workout').first().click();
      await answer(page, 'Finish this workout now?', 'Finish workout');
    };
    const summary = page.getByText('Workout Complete!');
    await page.route(/\/workout-sessions\//, async (route) => {
      if (arrives && route.request().url().endsWith('/complete')) await route.fetch();
      return route.abort('connectionfailed');
    });
    await finish();
    await answer(page, 'Workout', 'OK');
    await logSets(page, 1);
    await expect(button(page, /waiting to sync. Edit$/)).toHaveCount(1);
    // The saved copy is written a moment later.
    await page.waitForTimeout(1500);
    await goOffline(page);
    await page.reload();
    await logSets(page, 1);
    await expect(button(page, /waiting to sync. Edit$/)).toHaveCount(2);

    await goOnline(page);
    await expect(button(page, /^Set \d, .*logged. Edit$/)).toHaveCount(3);
    await logSets(page, 1);
    await expect(button(page, /^Set \d, .*logged. Edit$/)).toHaveCount(4);
    await button(page, 'Next exercise').click();
    await expect(page.getByRole('heading', { level: 2, name: 'Barbell Row' })).toBeInViewport();
    await logSets(page, 1);
    await finish();
    await expect(summary).toBeVisible();
    const { status, setLogs } = await sessionOf(member);
    expect([status, setLogs.map(({ setNumber }) => setNumber)]).toEqual(['completed', [1, 2, 3, 4, 1]]);
  });
}

test('a note that comes late pushes no set away from under the thumb', async ({ page }) => {
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  let answerProfile = () => {};
  const held = new Promise<void>((resolve) => {
    answerProfile = resolve;
  });
  await page.route(/\/users\/me\/onboarding$/, async (route) => {
    await held;
    return route.continue();
  });
  await page.reload();
  await expect(logButton(page)).toBeEnabled();
  // The notice of the resumed workout, too, has come by then.
  await page.waitForTimeout(500);
  const before = await logButton(page).boundingBox();
  await expect(page.getByText('Gym Mode')).toHaveCount(0);
  answerProfile();
  await expect(page.getByText('Gym Mode')).toHaveCount(1);
  await page.waitForTimeout(200);
  expect(await logButton(page).boundingBox()).toEqual(before);
});

test('a notice above the list pushes no set away from under the thumb', async ({ page, context }) => {
  await openWorkout(page);
  await start(page);
  await logButton(page).hover();
  await page.mouse.wheel(0, 150);
  await page.waitForTimeout(300);
  const before = await logButton(page).boundingBox();
  await context.setOffline(true);
  await expect(page.getByText("You're offline")).toBeVisible();
  await page.waitForTimeout(200);
  expect(await logButton(page).boundingBox()).toEqual(before);
});

/** Those that take more than two lines where the form cue of the present exercise stands. */
const longCues = (page: Page, cues: string[]) =>
  button(page, /^Form cue/).evaluate((pill, texts) => {
    const line = [...pill.querySelectorAll<HTMLElement>('[dir]')].at(-1)!;
    const copy = line.parentElement!.appendChild(line.cloneNode() as HTMLElement);
    copy.style.alignSelf = 'flex-start';
    const twoLines = 2 * Number.parseFloat(getComputedStyle(copy).lineHeight);
    const long = texts.filter((text) => {
      copy.textContent = text;
      return copy.offsetHeight > twoLines + 1;
    });
    copy.remove();
    return long;
  }, cues);

test('a small phone shows each form cue in two lines, and each that warns is among them', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 740 });
  const { token } = await openWorkout(page);
  await start(page);
  const { items } = await api<{ items: Exercise[] }>('/exercises', { token });
  const cues = items.flatMap(({ instructions }) => formCues(instructions));
  expect(
    await longCues(page, ['A cue that takes three lines, since whoever wrote it had so much to say.']),
  ).toHaveLength(1);
  expect(await longCues(page, cues)).toEqual([]);

  const sentences = items.flatMap(({ instructions }) => instructions?.join(' ').match(/[^.]+\./g) ?? []);
  const warnings = sentences
    .map((sentence) => sentence.trim())
    .filter((sentence) => /\b(stop|never|not|cannot|sturdy|safety|pain|dizzy|hurts)\b/i.test(sentence));
  expect(cues).toEqual(expect.arrayContaining(warnings));
});

test('larger text cuts no form cue, and none moves the sets below it', async ({ page }) => {
  // The list would still be gliding to the exercise when its place is measured.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.setViewportSize({ width: 360, height: 740 });
  await enlargeText(page, 150);
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  const pill = button(page, /^Form cue/);
  const total = Number((await pill.getAttribute('aria-label'))!.match(/of (\d+)/)![1]);
  expect(total).toBeGreaterThan(1);
  const before = await logButton(page).boundingBox();
  const heights = new Set<number>();
  for (let turn = 0; turn < total; turn += 1) {
    const cue = pill.locator('[dir]:not([aria-hidden="true"])').last();
    const { cut, height } = await cue.evaluate((line) => {
      const letters = document.createRange();
      letters.selectNodeContents(line);
      const { bottom, height } = letters.getBoundingClientRect();
      const room = line.closest('button, [role=button]')!.getBoundingClientRect();
      return { cut: line.scrollHeight > line.clientHeight || bottom > room.bottom, height };
    });
    expect(cut, (await cue.textContent())!).toBe(false);
    heights.add(height);
    expect(await logButton(page).boundingBox()).toEqual(before);
    await pill.click();
  }
  expect(heights.size).toBeGreaterThan(1);
});

test('with larger text, too, a move ends at the exercise', async ({ page }) => {
  await enlargeText(page, 150);
  await openWorkout(page);
  await start(page);
  await jumpTo(page, 'Barbell Bench Press');
  for (let move = 0; move < 3; move += 1) {
    const number = page.getByLabel(/^Exercise \d+ of/);
    const before = await number.getAttribute('aria-label');
    await button(page, 'Next exercise').click();
    await expect(number).not.toHaveAttribute('aria-label', before!);
    await expect(logButton(page)).toBeInViewport();
  }
});
