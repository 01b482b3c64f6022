import { render, screen } from '@testing-library/react-native';
import { later, startFakeServer, stopFakeServer } from '../api/http/fakeServer';
import { clearTokens, storeTokens, tokenSession } from '../api/http/tokens';
import type { NextWorkout, PlannedWorkout } from '../api/training/plans';
import { resetClock, setNow } from '../platform/clock.fake';
import { shownOnWidget, widgetEvent } from '../platform/homeScreenWidget.fake';
import { keyValueStore } from '../platform/keyValueStore';
import { resetKeyValueStore } from '../platform/keyValueStore.fake';
import { clearTodayWidget, publishTodayWidget } from './publishing';
import { buildTodayWidgetSnapshot } from './snapshot';
import { readTodayWidgetSnapshot, TODAY_WIDGET_STORAGE_KEY } from './snapshotStore';
import { LOG_WATER_ACTION } from './TodayWidget';
import { widgetTaskHandler } from './widgetTaskHandler';

const MORNING = '2026-05-05T09:00:00';

/** What the server has, and what the connection does with the next glass. */
let glasses: number;
let loggedAt: string;
let onPost: () => Promise<'answered' | 'lost' | 'refused' | 'never there'>;
let isReadable: boolean;
let sent: ReturnType<typeof startFakeServer>;

/** As Today does for a member whose workout has their name. */
const publish = (
  member: string,
  { water = glasses, fetchedAt = Date.now(), session = tokenSession() } = {},
) =>
  publishTodayWidget({
    snapshot: buildTodayWidgetSnapshot({
      now: new Date(currentTime),
      workout: {
        form: 'workout',
        workout: { name: member } as PlannedWorkout,
        plan: {} as NextWorkout['plan'],
      },
      workoutTime: null,
      waterGlasses: water,
      waterGoalGlasses: 8,
      waterUnit: 'ml',
      proteinLeftG: 40,
      proteinTargetG: 100,
    }),
    waterFetchedAt: fetchedAt,
    session,
  });

let currentTime = MORNING;
const passTo = (time: string) => {
  currentTime = time;
  setNow(time);
};

const touch = (clickAction = LOG_WATER_ACTION) =>
  widgetTaskHandler(widgetEvent({ action: 'WIDGET_CLICK', clickAction }));
const update = () => widgetTaskHandler(widgetEvent({ action: 'WIDGET_UPDATE' }));

/** All texts of the widget, one after the other. */
const texts = () => {
  const drawn = shownOnWidget();
  if (!drawn) return '';
  render(drawn);
  const text = screen
    .getAllByText(/./)
    .map(({ props }) => props.children)
    .join(' | ');
  screen.unmount();
  return text;
};

beforeEach(async () => {
  await clearTodayWidget();
  resetKeyValueStore();
  passTo(MORNING);
  await storeTokens('access', 'refresh');
  glasses = 3;
  loggedAt = MORNING;
  isReadable = true;
  onPost = async () => 'answered';
  sent = startFakeServer(async ({ line }) => {
    if (line.startsWith('GET')) return isReadable ? [200, { items: [{ glasses, loggedAt }] }] : [500];
    const outcome = await onPost();
    if (outcome === 'refused') return [422];
    if (outcome === 'never there') return 'no answer';
    glasses += 1;
    loggedAt = currentTime;
    return outcome === 'lost' ? 'no answer' : [200, {}];
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  stopFakeServer();
  resetClock();
});

const NOTE = "Couldn't log";

test('a touch logs a glass, and shows all that were logged elsewhere too', async () => {
  await publish('Asha');
  glasses = 4;
  await touch();
  expect(texts()).toContain('1.25 / 2 L');
  expect((await readTodayWidgetSnapshot())?.water.glasses).toBe(5);
  isReadable = false;
  await touch();
  expect(texts()).toContain('1.5 / 2 L');
  expect(texts()).not.toContain(NOTE);
});

test('only a glass that the server hasn’t got is said to have failed', async () => {
  await publish('Asha');
  onPost = async () => 'refused';
  await touch();
  expect(texts()).toContain(NOTE);
  expect(texts()).toContain('0.75 / 2 L');
  onPost = async () => 'lost';
  await touch();
  expect(texts()).toContain('1 / 2 L');
  expect(texts()).not.toContain(NOTE);
  // Another phone had logged one before.
  passTo('2026-05-05T09:10:00');
  glasses += 1;
  onPost = async () => 'never there';
  await touch();
  expect(texts()).toContain(NOTE);
  onPost = async () => 'lost';
  isReadable = false;
  await touch();
  expect(texts()).toContain(NOTE);
  // Lasts until the next drawing.
  await update();
  expect(texts()).not.toContain(NOTE);
});

test('after midnight a touch logs nothing, and other touches and widgets draw nothing', async () => {
  await publish('Asha');
  passTo('2026-05-06T00:01:00');
  await touch();
  expect(texts()).toContain("Open Quvera for today's plan");
  expect(sent).toEqual([]);
  const before = shownOnWidget();
  await touch('OPEN_APP');
  await widgetTaskHandler(widgetEvent({ action: 'WIDGET_DELETED' }));
  await widgetTaskHandler(widgetEvent({ widgetName: 'Another' }));
  expect(shownOnWidget()).toBe(before);
});

test('water that the app has saved before a touch doesn’t take the place of what was logged by it', async () => {
  const restored = Date.parse(MORNING) - 60_000;
  await publish('Asha', { fetchedAt: restored });
  passTo('2026-05-05T09:01:00');
  await touch();
  // The app was closed and is opened again.
  passTo('2026-05-05T09:05:00');
  await publish('Asha with a new plan', { water: 3, fetchedAt: restored });
  expect(texts()).toContain('Asha with a new plan');
  expect(texts()).toContain('1 / 2 L');
  await publish('Asha once more', { water: 3, fetchedAt: restored });
  expect(texts()).toContain('Asha once more');
  expect(texts()).toContain('1 / 2 L');
  await publish('Asha with a new plan', { water: 6, fetchedAt: Date.parse('2026-05-05T09:06:00') });
  expect(texts()).toContain('1.5 / 2 L');
});

test('an unchanged day is written once', async () => {
  const write = jest.spyOn(keyValueStore, 'set');
  await publish('Asha');
  await publish('Asha');
  expect(write.mock.calls.filter(([key]) => key === TODAY_WIDGET_STORAGE_KEY)).toHaveLength(1);
  await clearTodayWidget();
  await storeTokens('access', 'refresh');
  await publish('Asha');
  expect(texts()).toContain('Asha');
});

test('nothing of a member comes back after they have left', async () => {
  const session = tokenSession();
  await publish('Asha');
  const answer = later<'answered'>();
  onPost = () => answer.promise;
  const touching = touch();
  const leaving = clearTodayWidget();
  // Today is still open while the server is told, and shows another figure.
  await publish('Asha', { water: 5, session });
  await clearTokens();
  await publish('Asha', { water: 6, session });
  answer.give('answered');
  await Promise.all([touching, leaving]);
  expect(texts()).toContain('Open Quvera to see today');
  expect(await readTodayWidgetSnapshot()).toBeNull();
});

test('what one member has touched changes nothing of the next one’s day', async () => {
  await publish('Asha');
  const answer = later<'answered'>();
  onPost = () => answer.promise;
  const touching = touch();
  await clearTodayWidget();
  await clearTokens();
  await storeTokens('access', 'refresh');
  await publish('Ravi', { water: 1 });
  answer.give('answered');
  await touching;
  expect(texts()).toContain('Ravi');
  expect((await readTodayWidgetSnapshot())?.water.glasses).toBe(1);
});

/** The same numbers for the same seed. */
const chanceOf = (seed: number) => {
  let state = seed;
  return (choices: number) => {
    state = (state * 48271) % 2147483647;
    return state % choices;
  };
};

test.each(Array.from({ length: 60 }, (_, seed) => [seed + 1]))(
  'whatever comes in whatever order, it ends with the present member’s day or with none (%i)',
  async (seed) => {
    const chance = chanceOf(seed * 7919);
    const pause = () => new Promise<void>((resolve) => setTimeout(resolve, chance(6) === 0 ? 15 : chance(3)));
    for (const name of ['get', 'set', 'remove'] as const) {
      const work = keyValueStore[name] as (...values: string[]) => Promise<unknown>;
      jest.spyOn(keyValueStore, name).mockImplementation(async (...values: string[]) => {
        await pause();
        return work(...values) as never;
      });
    }
    onPost = async () => {
      await pause();
      return (['answered', 'lost', 'refused'] as const)[chance(3)]!;
    };

    let day = 5;
    let member = 'Member 0';
    /** That in which the open page was drawn; it outlives the member for a moment. */
    let session = tokenSession();
    /** The day that the present member has seen last on Today. */
    let seen: string | undefined;
    const running: Promise<unknown>[] = [];
    const seeToday = () => {
      if (member !== 'nobody') seen = currentTime.slice(0, 10);
      return publish(member, { water: chance(9), session });
    };
    const steps = [
      seeToday,
      seeToday,
      () => touch(),
      () => touch(),
      () => update(),
      async () => {
        day += 1;
        passTo(`2026-05-${String(day).padStart(2, '0')}T00:00:30`);
      },
      async () => {
        // The phone says who leaves, the server is told, and only then are the tokens gone.
        void clearTodayWidget();
        running.push(publish(member, { water: chance(9), session }));
        await pause();
        await clearTokens();
        running.push(publish(member, { water: chance(9), session }));
        void clearTodayWidget();
        seen = undefined;
        if (chance(3) === 0) {
          member = 'nobody';
          return;
        }
        await storeTokens('access', 'refresh');
        member = `Member ${running.length}`;
        session = tokenSession();
      },
    ];
    for (let count = 0; count < 25; count += 1) {
      const step = steps[chance(steps.length)]!;
      // A sign-out is over before the next one begins; all else overlaps.
      if (step === steps.at(-1)) await step();
      else running.push(step());
      if (chance(2)) await pause();
    }
    await Promise.all(running);
    await update();

    const stored = await readTodayWidgetSnapshot();
    expect(stored?.date).toBe(seen);
    if (stored) expect(stored.workout.name).toBe(member);
    const shown = texts();
    const isToday = stored?.date === currentTime.slice(0, 10);
    expect(shown.includes('Member')).toBe(isToday);
    if (isToday) expect(shown).toContain(member);
  },
);
