import { createSeededRandom } from '../../../lib/seededRandom';
import { createRecording, SIGNAL_LOST_MS } from './recording';
import { type Answer, createUnreliableLocation } from './unreliableLocation';

/** Lets everything run that waits for nothing but its turn. */
const settle = () => new Promise<void>((resolve) => process.nextTick(resolve));

const METRES_PER_DEGREE = 111_195;
const METRES_PER_SECOND = 3;

/** Somebody who runs north all the time, whether it is recorded or not. */
const startRunner = () => {
  const service = createUnreliableLocation();
  const failures: string[] = [];
  let seconds = 0;
  const recording = createRecording({
    kind: 'run',
    location: service.location,
    now: () => seconds * 1000,
    onFailure: (action) => failures.push(action),
  });
  return {
    service,
    failures,
    recording,
    state: recording.current,
    pass: (more: number) => {
      seconds += more;
    },
    tellPosition: () =>
      service.tell({
        lat: 12 + (seconds * METRES_PER_SECOND) / METRES_PER_DEGREE,
        lon: 77,
        t: seconds * 1000,
        accuracy: 5,
      }),
    /** Answers what has waited longest. */
    answer: async (...answers: Answer[]) => {
      for (const answer of answers) {
        service.answer(0, answer);
        await settle();
      }
    },
  };
};
type Runner = ReturnType<typeof startRunner>;

const startRunning = async () => {
  const runner = startRunner();
  runner.recording.start();
  await runner.answer('yes', 'yes');
  return runner;
};

test('a run with a pause: neither its time nor its way count', async () => {
  const { recording, state, pass, tellPosition, answer, service } = await startRunning();
  tellPosition();
  pass(100);
  tellPosition();
  recording.pause();
  expect([state().phase, service.activeWatches()]).toEqual(['paused', 0]);
  pass(1000);
  recording.resume();
  // Waiting for the service isn't running.
  pass(7);
  await answer('yes');
  tellPosition();
  pass(50);
  tellPosition();
  recording.tick();
  expect(state()).toMatchObject({ phase: 'running', elapsedMs: 150_000 });
  recording.stop();
  expect(state()).toMatchObject({ phase: 'finishing', bankedMs: 150_000, startedAt: 0 });
  expect(state().readout.distanceM).toBeCloseTo(450, 0);
  expect(recording.route()).toHaveLength(4);
  recording.discard();
  expect(state()).toMatchObject({ phase: 'idle', elapsedMs: 0, startedAt: null, readout: { points: 0 } });
});

test('a lost signal needs a first position and counts anew after a pause', async () => {
  const { recording, state, pass, tellPosition, answer, service } = await startRunning();
  const lostAfter = (seconds: number) => {
    pass(seconds);
    recording.tick();
    return state().isSignalLost;
  };
  expect(lostAfter(60)).toBe(false);
  tellPosition();
  expect(lostAfter(SIGNAL_LOST_MS / 1000)).toBe(false);
  expect(lostAfter(1)).toBe(true);
  recording.pause();
  expect(state().isSignalLost).toBe(false);
  recording.resume();
  await answer('yes');
  expect(lostAfter(20)).toBe(false);
  expect(lostAfter(1)).toBe(true);
  tellPosition();
  expect(lostAfter(1)).toBe(false);
  expect(state().elapsedMs).toBe(103_000);
  // At a red light the phone still knows where it is, unless it is by the street only.
  for (const [accuracy, isLost] of [
    [5, false],
    [80, true],
  ] as const) {
    expect(lostAfter(15)).toBe(false);
    service.tellStill({ lat: 12, lon: 77, t: 0, accuracy });
    expect(lostAfter(15)).toBe(isLost);
    tellPosition();
  }
});

test('a red light between high houses, where the position wanders, adds no way and loses no signal', async () => {
  const { recording, state, pass, service } = await startRunning();
  for (let second = 0; second <= 120; second += 2) {
    const lat = 12 + (5 * Math.sin(second / 7)) / METRES_PER_DEGREE;
    const lon = 77 + (5 * Math.cos(second / 11)) / METRES_PER_DEGREE;
    service.tell({ lat, lon, t: second * 1000, accuracy: 15 });
    recording.tick();
    pass(2);
  }
  expect(state()).toMatchObject({ isSignalLost: false, readout: { distanceM: 0, points: 1 } });
});

test('refused, failing and manual starts', async () => {
  const { recording, state, failures, answer, service, pass } = startRunner();
  recording.start();
  await answer('no');
  expect(state()).toMatchObject({ phase: 'idle', isLocationRefused: true, isWaiting: false });
  recording.start();
  await answer('yes', 'failure');
  expect(state()).toMatchObject({ phase: 'idle', isLocationRefused: false, isWaiting: false });
  expect(failures).toEqual(['start']);
  recording.trackManually();
  await recording.start();
  pass(30);
  recording.pause();
  await recording.resume();
  pass(30);
  recording.stop();
  expect(state()).toMatchObject({ phase: 'finishing', mode: 'manual', bankedMs: 60_000 });
  expect(service.waiting()).toBe(0);
  recording.discard();
  expect(state().mode).toBe('manual');
});

/** What the member does while a start or a resume waits counts, whatever the service answers then. */
test.each([
  ['manual tracking', false, (runner: Runner) => runner.recording.trackManually(), 'idle'],
  ['the end of the screen', false, (runner: Runner) => runner.recording.close(), 'idle'],
  ['finishing', true, (runner: Runner) => runner.recording.stop(), 'finishing'],
  ['discarding', true, (runner: Runner) => runner.recording.discard(), 'idle'],
] as const)('%s comes before a late answer', async (_, isPaused, press, phase) => {
  for (const late of ['yes', 'failure'] as const) {
    const runner = isPaused ? await startRunning() : startRunner();
    const { recording, service, answer, failures, state } = runner;
    if (isPaused) {
      recording.pause();
      recording.resume();
      recording.resume();
    } else {
      recording.start();
      recording.start();
      await answer('yes');
    }
    expect(service.waiting()).toBe(1);
    press(runner);
    await answer(late);
    runner.tellPosition();
    expect([state().phase, service.activeWatches(), failures, state().readout.points]).toEqual([
      phase,
      0,
      [],
      0,
    ]);
  }
});

/*
 * Random orders of presses and of answers that come late, as failures or never. A seed that fails becomes a case
 * above.
 */
const FIRST_SEED = Number(process.env.FIRST_SEED ?? 1);
const SCHEDULES = Number(process.env.SCHEDULES ?? 5000);
const EVENTS = 40;

const play = async (seed: number) => {
  const { next: random, below, happens, pick } = createSeededRandom(seed);
  const story: string[] = [];
  const { recording, service, state, pass, tellPosition, answer } = startRunner();
  const check = (isTrue: boolean, fault: string) => {
    if (!isTrue) throw new Error([`seed ${seed}: ${fault}`, ...story].join('\n'));
  };
  /** Since the recording began: the time it ran, and the time in which positions may have counted. */
  let ran = 0;
  let watched = 0;
  let startedAt: number | null = null;

  const presses = ['start', 'pause', 'resume', 'stop', 'discard', 'trackManually', 'tick'] as const;
  for (let event = 0; event < EVENTS; event += 1) {
    const kind = random();
    if (kind < 0.45) {
      const press = pick(presses);
      // Whoever tracks manually stays with it, which leaves little to see.
      if (press === 'trackManually' && happens(0.8)) continue;
      story.push(press);
      recording[press]();
    } else if (kind < 0.7 && service.waiting()) {
      const index = below(service.waiting());
      const given = happens(0.75) ? 'yes' : happens(0.5) ? 'no' : 'failure';
      story.push(`answer ${index}: ${given}`);
      service.answer(index, given);
    } else {
      const seconds = 1 + below(30);
      story.push(`${seconds} s`);
      const { phase, isWaiting } = state();
      if (phase === 'running') ran += seconds;
      if (phase === 'running' || isWaiting) watched += seconds;
      pass(seconds);
      tellPosition();
    }
    await settle();

    const { phase, mode, isWaiting, bankedMs, readout } = state();
    if (state().startedAt !== startedAt) {
      startedAt = state().startedAt;
      ran = 0;
      if (phase === 'idle') watched = 0;
    }
    const watches = service.activeWatches();
    check(watches <= 1, `${watches} watches`);
    check(watches === (phase === 'running' && mode === 'gps' ? 1 : 0), `${watches} watches while ${phase}`);
    check(!isWaiting || phase === 'idle' || phase === 'paused', `waits while ${phase}`);
    recording.tick();
    const shown = phase === 'running' ? state().elapsedMs : bankedMs;
    check(shown === ran * 1000, `shows ${shown / 1000} s of ${ran}`);
    check(
      readout.distanceM <= watched * METRES_PER_SECOND + 1,
      `${readout.distanceM} m in ${watched} s of recording`,
    );
  }

  recording.close();
  const before = state();
  while (service.waiting()) await answer('yes');
  tellPosition();
  check(service.activeWatches() === 0, 'a watch outlives the screen');
  check(state() === before, 'the screen changes after its end');
};

test('whatever the order, one watch at most, and the time is that of the running stretches', async () => {
  for (let seed = FIRST_SEED; seed < FIRST_SEED + SCHEDULES; seed += 1) await play(seed);
});
