import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type MindfulnessLog, todayMindfulnessLogsQuery } from '../../../../api/health/mindfulnessLogs';
import { startFakeServer, stopFakeServer } from '../../../../api/http/fakeServer';
import { createSeededRandom } from '../../../../lib/seededRandom';
import { resetKeepAwake, staysAwake } from '../../../../platform/keepAwake.fake';
import { isSpeaking, resetSpeech, spoken } from '../../../../platform/speech.fake';
import { BREATHING_PATTERNS } from '../content/breathingPatterns';
import { type GuidedRoutine, routineSeconds } from '../content/guidedRoutine';
import { GUIDED_ROUTINES } from '../content/guidedRoutines';
import { YOGA_PROGRAM_ROUTINES } from '../content/yogaPrograms';
import { useBreathing } from './breathing/useBreathing';
import { minutesAndSeconds } from './minutesAndSeconds';
import { positionIn } from './session/sessionProgress';
import { useGuidedSession } from './session/useGuidedSession';

const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const SEEDS = Number(process.env.SEEDS ?? 3);

let cache: QueryClient;
let sent: ReturnType<typeof startFakeServer>;
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
);
const seconds = (count = 1) => act(async () => jest.advanceTimersByTimeAsync(count * 1000));
const logs = () =>
  sent.map(({ body }) => {
    const { id, ...log } = body as MindfulnessLog;
    return log;
  });

beforeEach(() => {
  jest.useFakeTimers();
  cache = new QueryClient({
    defaultOptions: {
      queries: { gcTime: Number.POSITIVE_INFINITY },
      mutations: { gcTime: Number.POSITIVE_INFINITY },
    },
  });
  sent = startFakeServer(() => [200]);
  resetSpeech();
});
afterEach(() => {
  stopFakeServer();
  resetKeepAwake();
  jest.useRealTimers();
});

const [yoga, , mindful] = GUIDED_ROUTINES as [GuidedRoutine, GuidedRoutine, GuidedRoutine];
const openSession = (routine: GuidedRoutine) => renderHook(() => useGuidedSession(routine), { wrapper });
const openBreathing = (patternId = 'easy', autoStart = true) =>
  renderHook(() => useBreathing(patternId, autoStart), { wrapper });

test.each([
  [-1, '00:00'],
  [65, '01:05'],
  [6000, '100:00'],
])('%i seconds read %s', (count, text) => expect(minutesAndSeconds(count)).toBe(text));

describe('a guided session', () => {
  test('played to its end is logged once, with the time that was practised', async () => {
    const { result } = openSession(yoga);
    await seconds(400);
    act(() => result.current.togglePause());
    await seconds(60);
    act(() => result.current.togglePause());
    await seconds(499);
    expect(result.current.isDone).toBe(false);
    await seconds(1);
    expect(result.current.isDone).toBe(true);
    await seconds(100);
    expect(logs()).toEqual([{ durationMinutes: 15, type: 'yoga', note: 'Gentle Yoga' }]);
  });

  test('a mindful practice is spoken step by step, yoga once it is asked for; a pause is silent', async () => {
    const practice = openSession(mindful);
    await seconds(61);
    expect(spoken).toEqual(mindful.steps.slice(0, 2).map((step) => `${step.title}. ${step.instruction}`));
    act(() => practice.result.current.togglePause());
    expect(isSpeaking()).toBe(false);
    act(() => practice.result.current.togglePause());
    expect(spoken).toHaveLength(2);
    practice.unmount();

    resetSpeech();
    const { result, unmount } = openSession(yoga);
    await seconds(181);
    expect(spoken).toEqual([]);
    act(() => result.current.toggleVoice());
    act(() => result.current.skip());
    expect(spoken).toHaveLength(2);
    unmount();
    expect(isSpeaking()).toBe(false);
  });

  test('one that was left while its log is on the way still makes the day go stale', async () => {
    const key = todayMindfulnessLogsQuery().queryKey;
    cache.setQueryData(key, []);
    const { result, unmount } = openSession(yoga);
    await seconds(90);
    act(() => result.current.end(true));
    unmount();
    await seconds(1);
    expect(logs()).toEqual([{ durationMinutes: 2, type: 'yoga', note: 'Gentle Yoga' }]);
    expect(cache.getQueryState(key)?.isInvalidated).toBe(true);
  });

  test('a log that got no answer is sent again as the same one', async () => {
    stopFakeServer();
    sent = startFakeServer(() => (sent.length === 1 ? 'no answer' : [200]));
    const { result } = openSession(mindful);
    await seconds(300);
    expect(result.current.log.isError).toBe(true);
    act(() => void result.current.log.sendAgain());
    await seconds(1);
    expect(result.current.log.isSuccess).toBe(true);
    expect(sent).toHaveLength(2);
    expect(sent[1]?.body).toEqual(sent[0]?.body);
  });

  test('whatever is pressed when, the times fit together and there is one log at most', async () => {
    const routines = [...GUIDED_ROUTINES, ...YOGA_PROGRAM_ROUTINES];
    for (let seed = FIRST_SEED; seed < FIRST_SEED + SEEDS; seed += 1) {
      for (const routine of routines) {
        sent.length = 0;
        const { next: random, below } = createSeededRandom(seed);
        const { result, unmount } = openSession(routine);
        const total = routineSeconds(routine);
        let practised = 0;
        let skipped = 0;
        const story = () => `seed ${seed}, ${routine.id}, second ${practised}`;
        for (let turn = 0; turn < 60 && !result.current.isDone; turn += 1) {
          const before = positionIn(routine.steps, result.current.progress.now());
          const choice = random();
          if (choice < 0.2) act(() => result.current.togglePause());
          else if (choice < 0.35) {
            act(() => result.current.skip());
            skipped += positionIn(routine.steps, result.current.progress.now()) - before;
          } else {
            const count = 1 + below(90);
            const runs = !result.current.paused;
            await seconds(count);
            if (runs) practised += Math.min(count, total - before);
          }
          const now = result.current.progress.now();
          if (now.elapsed !== practised) throw new Error(`${story()}: ${now.elapsed} counted`);
          if (positionIn(routine.steps, now) !== practised + skipped) throw new Error(`${story()}: place`);
          if (now.done !== (positionIn(routine.steps, now) === total)) throw new Error(`${story()}: end`);
        }
        act(() => result.current.end(practised >= 60));
        await seconds(1);
        const expected = result.current.isDone || practised >= 60 ? 1 : 0;
        if (sent.length !== expected) throw new Error(`${story()}: ${sent.length} logs`);
        unmount();
      }
    }
  });
});

describe('guided breathing', () => {
  test.each(BREATHING_PATTERNS.map(({ id, name, phases }) => ({ id, name, phases })))(
    '$name: every second belongs to its phase, and a minute is one log',
    async ({ id, name, phases }) => {
      const { result } = openBreathing(id);
      act(() => result.current.chooseMinutes(1));
      const cycle = phases.flatMap(({ seconds: length }, idx) =>
        Array.from({ length }, (_, passed) => ({ idx, left: length - passed })),
      );
      for (let elapsed = 0; elapsed < 60; elapsed += 1) {
        expect(result.current.progress.now()).toEqual({ ...cycle[elapsed % cycle.length], elapsed });
        await seconds();
      }
      expect(result.current.mode).toBe('done');
      await seconds(30);
      expect(logs()).toEqual([{ durationMinutes: 1, type: 'breathing', note: name }]);
    },
  );

  test('a second run is a run of its own, with a log of its own', async () => {
    const { result } = openBreathing('box', false);
    act(() => result.current.chooseMinutes(1));
    for (const run of [1, 2]) {
      act(() => result.current.begin());
      expect(result.current.log.status).toBe('idle');
      await seconds(59);
      expect(result.current.mode).toBe('running');
      await seconds(1);
      expect(result.current.mode).toBe('done');
      expect(logs()).toHaveLength(run);
      act(() => result.current.again());
    }
  });

  test('counts from one minute on, and pauses without a sound', async () => {
    const { result } = openBreathing();
    act(() => result.current.toggleVoice());
    await seconds(59);
    act(() => result.current.togglePause());
    const heard = spoken.length;
    await seconds(20);
    expect(spoken).toHaveLength(heard);
    expect(result.current.end()).toBe(false);
    act(() => result.current.togglePause());
    await seconds(1);
    act(() => {
      expect(result.current.end()).toBe(true);
    });
    await seconds(1);
    expect(logs()).toEqual([{ durationMinutes: 1, type: 'breathing', note: 'Easy paced breathing' }]);
  });

  test('the screen stays on while it runs: not in a pause, nor once it is over or left', async () => {
    const { result, unmount } = openBreathing();
    act(() => result.current.chooseMinutes(1));
    expect(staysAwake()).toBe(true);
    act(() => result.current.togglePause());
    expect(staysAwake()).toBe(false);
    act(() => result.current.togglePause());
    await seconds(59);
    expect(staysAwake()).toBe(true);
    await seconds(1);
    expect(staysAwake()).toBe(false);
    act(() => result.current.begin());
    expect(staysAwake()).toBe(true);
    unmount();
    expect(staysAwake()).toBe(false);
  });
});
