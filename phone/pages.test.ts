import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { before, test } from 'node:test';
import type { WaterLog } from '../src/api/nutrition/waterLogs';
import type { WorkoutSession } from '../src/api/training/workoutSessions';
import {
  answerOf,
  askAs,
  nobody,
  type Owner,
  openApp,
  openPages,
  server,
  signUpNewcomer,
  signUpPriya,
} from './openPages';
import { outOfReach } from './outOfReach';
import { type Screen, startScreen } from './startScreen';

const PLAIN = { width: 390, height: 844, letters: 1 };
/** Of a member who has a small phone and reads large letters. */
const LARGE = { width: 360, height: 740, letters: 1.3 };

let screen: Screen;
let newcomer: Owner;
let priya: Required<Owner>;

before(async () => {
  screen = await startScreen(PLAIN);
  priya = await signUpPriya(screen);
  newcomer = await signUpNewcomer(screen);
});

const textOfFailure = (language: string): string => {
  const catalogue = join(__dirname, `../src/i18n/catalogues/${language}.json`);
  return JSON.parse(readFileSync(catalogue, 'utf8')).common.somethingWentWrong;
};
const UNREADABLE = /undefined|NaN|\[object|Invalid Date|\{\{/;
/** Of this language a phone also takes the digits. */
const MARATHI = /\p{Script=Devanagari}/u;
/** By which readers find their language. */
const OWN_NAMES = ['मराठी', 'हिन्दी'];

/** What has grown too high pushes out all that follows it. */
const FIRST = 5;

for (const [language, phoneLanguage, size] of [
  ['en', 'en-IN', PLAIN],
  ['en', 'mr-IN', LARGE],
  ['pa', 'mr-IN', LARGE],
] as const) {
  test(`every page opens whole, in the app's "${language}" on a phone set to "${phoneLanguage}"`, async () => {
    const failures = [textOfFailure('en'), textOfFailure(language)];
    const isWrong = (text: string) =>
      failures.includes(text) || UNREADABLE.test(text) || (MARATHI.test(text) && !OWN_NAMES.includes(text));
    const drawnOn = await startScreen(size);
    const screens = [drawnOn, await startScreen({ ...size, withOldFaults: true })];
    const found: string[] = [];
    for (const owner of [nobody, newcomer, priya]) {
      await owner.ask?.('PATCH', '/users/me', { languagePreference: language });
      /** What lies beneath a page is read with it, and the tabs lie on each. */
      const known = new Set<string>();
      for await (const { name, phone, faults } of openPages(owner, drawnOn, phoneLanguage)) {
        const misread = phone
          .words()
          .filter(isWrong)
          .map((text) => `reads "${text}"`);
        const drawn = phone.drawn();
        const unreachable = screens.flatMap((screen) => outOfReach(drawn, screen).slice(0, FIRST));
        const ofPage = [...new Set([...misread, ...unreachable])].filter((fault) => !known.has(fault));
        found.push(...[...faults, ...ofPage].map((fault) => `${name}: ${fault}`));
        for (const fault of ofPage) known.add(fault);
      }
    }
    assert.equal(found.join('\n'), '');
  });
}

test('a button is as high as its label where that only just needs a second line', async () => {
  const narrow = await startScreen({ width: 340, height: 740, letters: 1.5 });
  await priya.ask('PATCH', '/users/me', { languagePreference: 'en' });
  const pages = priya.pages.filter(({ name }) => ['LogWeight', 'RecipeCookMode'].includes(name));
  for await (const { name, phone } of openPages({ ...priya, pages }, narrow)) {
    assert.deepEqual(outOfReach(phone.drawn(), narrow), [], name);
  }
});

test('a glass of water whose answer breaks off on its way is asked for again and logged once', async () => {
  const { saved, ask } = priya;
  await ask('PATCH', '/users/me', { languagePreference: 'en' });
  const glasses = async () => {
    const { items } = await ask<{ items: WaterLog[] }>('GET', '/water-logs/today');
    return items.reduce((sum, log) => sum + log.glasses, 0);
  };
  const logged = await glasses();
  let sent = 0;
  const phone = await openApp(saved, screen, 'en-IN', async (request) => {
    const answer = await answerOf(request);
    if (request.method !== 'POST' || !request.url.endsWith('/water-logs')) return answer;
    sent += 1;
    return sent > 1 ? answer : { ...answer, text: answer.text.slice(0, answer.text.length / 2) };
  });
  phone.press('Add 250 ml of water');
  assert.deepEqual(await phone.settle(), []);
  assert.deepEqual([sent, await glasses()], [2, logged + 1]);
});

test('a new member signs up, answers the questions and does the first workout of the plan', async () => {
  const phone = await openApp({ secure: {}, stored: {} }, screen);
  const press = async (...labels: string[]) => {
    for (const label of labels) {
      phone.press(label);
      assert.deepEqual(await phone.settle(), [], `after "${label}"`);
    }
  };
  const type = async (texts: Record<string, string>) => {
    for (const [label, text] of Object.entries(texts)) {
      phone.type(label, text);
      await phone.settle();
    }
  };
  const email = 'asha@phone.example';
  await press('Get Started');
  await type({ 'Full name': 'Asha', Email: email, 'Password, minimum 8 characters': 'long enough' });
  await press('Create Account', 'Female', 'Select date of birth');
  await type({ Day: '7', Month: '3', Year: '1990' });
  await press('Save', 'Continue', 'Continue', 'Stay Active', 'Continue');
  await press('Beginner, 1-2 training sessions / week, New to exercise, or starting again', 'Continue');
  await press('Skip for now', 'Vegetarian, No meat, fish or eggs (milk is fine)', 'Continue', 'Continue');
  await press('Confirm & Generate Plan', 'Get Started', 'Start Workout', 'Start Workout');
  const findNext = () => phone.words().find((text) => /^(Log set \d+|Next exercise)$/.test(text));
  for (let next = findNext(); next; next = findNext()) await press(next);
  await press('Finish workout');
  assert.ok(phone.words().includes('Workout Complete!'));

  const ask = askAs(server.services.db.members.find({ email })!.id);
  const { items } = await ask<{ items: WorkoutSession[] }>('GET', '/workout-sessions');
  const session = await ask<WorkoutSession>('GET', `/workout-sessions/${items[0]!.id}`);
  const planned = session.exercises!.reduce((sum, { targetSets }) => sum + targetSets, 0);
  assert.deepEqual([session.status, session.setLogs.length], ['completed', planned]);
});
