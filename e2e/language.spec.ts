import type { Page } from '@playwright/test';
import type { LanguageCode } from '../src/i18n/translate';
import {
  type Account,
  api,
  enlargeText,
  expect,
  expectAccessible,
  goOffline,
  goOnline,
  logIn,
  newAccount,
  onChange,
  register,
  signIn,
  test,
} from './journey';
import { leftInEnglish, TRANSLATED, textsIn } from './texts';
import { openOnTrainingDay } from './trainingDay';

const [language = 'en', second = 'en']: LanguageCode[] = TRANSLATED;
const say = textsIn(language);
const inEnglish = textsIn('en');
test.skip(language === 'en', 'The app is in English only');

const TEXTS = new RegExp(`/${language}-\\w+\\.js$`);
const lose = (page: Page) => page.route(TEXTS, (route) => route.fulfill({ status: 404 }));

/** Gives what lets the texts arrive. */
const hold = async (page: Page) => {
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route(TEXTS, async (route) => {
    await arrival;
    await route.continue();
  });
  return arrive;
};

// In another language one name may well be part of another.
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const choose = (page: Page) =>
  page.getByRole('radio', { name: inEnglish(`ui.lib.spokenLanguages.${language}`) }).click();
const save = (page: Page) => button(page, inEnglish('ui.more.languageSelection.save'));
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last();

/** Does what a browser does that translates the page: each text, also one that comes later, moves into a new element. */
const translatePage = () =>
  new MutationObserver(() => {
    const english = '//div//text()[not(ancestor::font)]';
    const texts = document.evaluate(english, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
    for (let place = 0; place < texts.snapshotLength; place += 1) {
      const text = texts.snapshotItem(place) as Text;
      const translation = document.createElement('font');
      translation.textContent = text.data;
      text.replaceWith(translation);
    }
  }).observe(document, { childList: true, subtree: true });

const registerIn = async (languagePreference: LanguageCode): Promise<Account> => {
  const account = newAccount();
  const token = await register(account);
  await api('/users/me', { token, method: 'PATCH', body: { languagePreference } });
  return account;
};

test('a language is picked, and then a morning, a workout and a restart are in it', async ({ page }) => {
  const { workout } = await openOnTrainingDay(page);
  await page.goto('/more/settings');
  await page.getByRole('button', { name: /^Language/ }).click();
  await expectAccessible(page);
  await choose(page);
  await save(page).click();
  await expect(
    page.getByRole('heading', { name: say('ui.more.settingsHub.title'), exact: true }),
  ).toBeVisible();
  // The settings, which stay open behind the other tabs, name it in English for whoever can't read it.
  const itsName = [inEnglish(`ui.lib.spokenLanguages.${language}`)];
  expect(await leftInEnglish(page, language)).toEqual(itsName);

  await tab(page, say('nav.today')).click();
  const start = button(page, say('ui.today.today.startWorkout'));
  await expect(start).toBeVisible();
  await expectAccessible(page);
  expect(await leftInEnglish(page, language)).toEqual(itsName);
  await start.click();
  await expect(page.getByRole('heading', { name: workout }).last()).toBeVisible();
  await button(page, say('ui.train.workoutDetail.startWorkout')).click();

  const refusal = { error: { code: 'too_many_sets', message: 'A workout has at most 1000 sets.' } };
  await page.route(/\/sets$/, (route) => route.fulfill({ status: 422, json: refusal }));
  await button(page, say('ui.train.activeWorkout.logSetA11y', { number: 1 })).click();
  const notice = page.getByRole('dialog', { name: say('ui.train.activeWorkout.logSetError') });
  await expect(notice).toContainText('at most 1000 sets');
  await notice.getByRole('button', { name: 'OK' }).click();
  expect(await leftInEnglish(page, language)).toEqual(itsName);

  // The phone has the texts also when nothing can be fetched.
  await goOffline(page);
  await page.goto('/today');
  await expect(tab(page, say('nav.today'))).toBeVisible();
  expect(await leftInEnglish(page, language)).toEqual([]);
});

test('a language whose texts can’t be had is not saved, and a second tap on Save sends nothing twice', async ({
  page,
}) => {
  const account = newAccount();
  await register(account);
  await signIn(page, account, '/more/language');
  const saves: string[] = [];
  onChange(page, /\/users\/me$/, (request) => saves.push(request.postData() ?? ''));
  await lose(page);
  await choose(page);
  await save(page).click();
  const notice = page.getByRole('dialog', { name: inEnglish('ui.more.languageSelection.saveErrorTitle') });
  await expect(notice).toBeVisible();
  await expectAccessible(page);
  await notice.getByRole('button', { name: 'OK' }).click();
  expect(saves).toEqual([]);

  await page.unroute(TEXTS);
  const arrive = await hold(page);
  await save(page).click();
  await save(page).click();
  expect(saves).toEqual([]);
  arrive();
  await expect(tab(page, say('nav.more'))).toBeVisible();
  expect(saves).toEqual([JSON.stringify({ languagePreference: language })]);
});

test('while its texts are late or missing, the app opens in English, and all of it changes over when they come', async ({
  page,
}) => {
  const account = await registerIn(language);
  await lose(page);
  await signIn(page, account);
  await page.unroute(TEXTS);
  // A network that returns is when the app asks again.
  await goOffline(page);
  await goOnline(page);
  await expect(tab(page, say('nav.today'))).toBeVisible();
  expect(await leftInEnglish(page, language)).toEqual([]);

  const arrive = await hold(page);
  await page.goto('/more');
  await expect(tab(page, inEnglish('nav.more'))).toBeVisible();
  await expect(button(page, inEnglish('ui.more.more.openProfile'))).toBeVisible();
  expect(await leftInEnglish(page, language)).toContain(inEnglish('nav.more'));
  arrive();
  await expect(tab(page, say('nav.more'))).toBeVisible();
  expect(await leftInEnglish(page, language)).toEqual([]);
  await expect(page).toHaveTitle(new RegExp(`^${say('nav.more')} `));
});

test('after a sign-out the app speaks English, and then the language of the next member', async ({
  page,
}) => {
  await page.goto('/');
  for (const theirs of [language, second]) {
    const sayToThem = textsIn(theirs);
    await logIn(page, await registerIn(theirs));
    await tab(page, sayToThem('nav.more')).click();
    expect(await leftInEnglish(page, theirs)).toEqual([]);
    await button(page, sayToThem('ui.more.more.openProfile')).click();
    await button(page, sayToThem('ui.more.profile.logOut')).click();
    await expect(button(page, inEnglish('ui.auth.splash.getStarted'))).toBeVisible();
  }
});

test('the longest words, in larger text, push no control out of a small phone', async ({ page }) => {
  const sayToThem = textsIn('ml');
  const account = newAccount();
  const token = await register(account);
  await api('/users/me', { token, method: 'PATCH', body: { languagePreference: 'ml' } });
  const exercises = [{ exerciseId: 'push-up', targetSets: 3, targetReps: 10 }];
  const routine = await api<{ id: string }>('/routines', { token, body: { name: 'Hotel room', exercises } });
  await page.setViewportSize({ width: 320, height: 640 });
  await enlargeText(page, 130);
  await page.goto('/');
  await logIn(page, account);
  await expect(tab(page, sayToThem('nav.today'))).toBeVisible();

  await page.goto(`/train/routine?routineId=${routine.id}`);
  await expect(button(page, sayToThem('ui.train.routineEditor.remove'))).toBeInViewport({ ratio: 1 });
  await page.goto('/more/progress/log-measurement');
  await button(page, sayToThem('ui.more.logMeasurement.enterAllAtOnce')).click();
  await expect(page.getByText('in', { exact: true })).toBeInViewport({ ratio: 1 });
  await page.goto('/today/notifications');
  await expect(button(page, sayToThem('ui.today.notifications.filterNutrition'))).toBeInViewport({
    ratio: 1,
  });
});

test('in a browser that translates the page, numbers still change, and a practice comes to its end', async ({
  page,
}) => {
  await page.addInitScript(translatePage);
  const account = newAccount();
  await register(account);
  await page.clock.install();
  await signIn(page, account, '/more/reminder');
  const minute = page.getByRole('img', { name: /^Minute/ });
  const before = await minute.textContent();
  await button(page, 'Increase Minute').click();
  await expect(minute).not.toHaveText(before ?? '');

  await page.goto('/recovery/breathing');
  await button(page, '1 min').click();
  await button(page, 'Begin').click();
  await page.clock.runFor(60_000);
  await expect(page.getByText(/^Logged as a mindfulness session/)).toBeVisible();
});
