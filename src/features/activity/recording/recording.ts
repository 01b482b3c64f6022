import type { ActivityKind } from '../../../api/activity/activities';
import type { RoutePoint } from '../../../lib/activity/polyline';
import { createListeners } from '../../../platform/createListeners';
import type { Location, Position } from '../../../platform/location';
import { judgeFix } from '../track/judgeFix';
import { TrackAccumulator } from '../track/TrackAccumulator';

/** A recording begins idle, runs and is paused by turns, and is finished until the member has saved or discarded it. */
export type TrackerPhase = 'idle' | 'running' | 'paused' | 'finishing';
export type TrackerMode = 'gps' | 'manual';

export type LiveReadout = {
  distanceM: number;
  elevationGainM: number;
  points: number;
  /** No position has been believed yet. */
  searching: boolean;
  /** Of the latest position, believed or not. */
  accuracy: number | null;
};

export type RecordingState = {
  phase: TrackerPhase;
  mode: TrackerMode;
  isLocationRefused: boolean;
  /** The member lets the app know only roughly where they are, which draws no route. */
  isLocationApproximate: boolean;
  /** A start or a resume that waits for the permission or the first sign of the location service. */
  isWaiting: boolean;
  isLocked: boolean;
  /** In epoch milliseconds. */
  startedAt: number | null;
  /** Of the stretches that are over. */
  bankedMs: number;
  /** As it was last worked out; the clock itself moves on between two ticks. */
  elapsedMs: number;
  isSignalLost: boolean;
  readout: LiveReadout;
  /** Seconds for each whole kilometre. */
  splits: readonly number[];
};

export const SIGNAL_LOST_MS = 20_000;

const NOTHING_RECORDED = {
  isWaiting: false,
  isLocked: false,
  startedAt: null,
  bankedMs: 0,
  elapsedMs: 0,
  isSignalLost: false,
  readout: { distanceM: 0, elevationGainM: 0, points: 0, searching: true, accuracy: null },
  splits: [],
} satisfies Partial<RecordingState>;

type Options = {
  kind: ActivityKind;
  location: Pick<Location, 'allow' | 'watch'>;
  /** Epoch milliseconds. */
  now: () => number;
  onFailure: (action: 'start' | 'resume') => void;
};

/**
 * One run or ride at a time. Presses, positions and ticks go in; what the screen shows comes out. Whatever the
 * member pressed last counts: an answer of the location service that was asked for earlier changes nothing.
 */
export const createRecording = ({ kind, location, now, onFailure }: Options) => {
  const { subscribe, tell } = createListeners();
  let state: RecordingState = {
    ...NOTHING_RECORDED,
    phase: 'idle',
    mode: 'gps',
    isLocationRefused: false,
    isLocationApproximate: false,
  };
  /** Of the recordings to come. */
  let chosenMode: TrackerMode = 'gps';
  let track = new TrackAccumulator(kind);
  /** Since when the clock runs: null in every phase but "running". */
  let runningSince: number | null = null;
  let lastHeardAt = 0;
  let lastPosition: Position | null = null;
  /** What was asked of the location service last: null once that is no longer needed. */
  let watch: { remove: () => void } | null = null;

  const change = (changes: Partial<RecordingState>) => {
    state = { ...state, ...changes };
    tell();
  };

  const elapsed = () => state.bankedMs + (runningSince === null ? 0 : Math.max(0, now() - runningSince));

  const stopWatching = () => {
    watch?.remove();
    watch = null;
  };

  const believe = (position: Position) => {
    lastHeardAt = now();
    lastPosition = position;
  };

  const take = (position: Position) => {
    const verdict = track.add(position);
    if (verdict.accepted || verdict.reason === 'jitter') believe(position);
    const snapshot = track.snapshot();
    const splits = track.getSplits();
    change({
      readout: { ...snapshot, searching: snapshot.points === 0, accuracy: position.accuracy ?? null },
      splits: splits.length === state.splits.length ? state.splits : splits,
    });
  };

  /** Who waits at a crossing has a signal all the same. */
  const hearStill = (position: Position) => {
    if (judgeFix(null, position, kind).accepted) believe(position);
  };

  /** Gives whether positions come from now on: not where the member has pressed something else meanwhile, or the service failed. */
  const startWatching = async (action: 'start' | 'resume'): Promise<boolean> => {
    stopWatching();
    const own = { remove: () => {} };
    watch = own;
    const isWanted = () => watch === own;
    change({ isWaiting: true });
    try {
      if (action === 'start') {
        const access = await location.allow();
        if (!isWanted()) return false;
        if (access !== 'precise') {
          const isLocationApproximate = access === 'approximate';
          change({ isWaiting: false, isLocationRefused: true, isLocationApproximate });
          return false;
        }
        track = new TrackAccumulator(kind);
        change({ isLocationRefused: false, readout: NOTHING_RECORDED.readout, splits: [] });
      }
      track.breakSegment();
      lastHeardAt = now();
      own.remove = await location.watch(
        (position) => isWanted() && take(position),
        (position) => isWanted() && hearStill(position),
      );
      if (!isWanted()) own.remove();
      return isWanted();
    } catch {
      if (!isWanted()) return false;
      stopWatching();
      change({ isWaiting: false });
      onFailure(action);
      return false;
    }
  };

  const run = (changes: Partial<RecordingState>) => {
    runningSince = now();
    change({ ...changes, phase: 'running', isWaiting: false });
  };

  const bank = (phase: TrackerPhase) => {
    stopWatching();
    const bankedMs = elapsed();
    runningSince = null;
    change({ phase, bankedMs, elapsedMs: bankedMs, isSignalLost: false, isWaiting: false });
  };

  return {
    kind,
    subscribe,
    current: () => state,
    /** Every position that was believed, in order. */
    route: (): RoutePoint[] => track.getRoute(),
    /** Where the member was last, also when standing still; after a pause or without a signal that is long ago. */
    lastPosition: () => lastPosition,

    async start() {
      if (state.phase !== 'idle' || state.isWaiting) return;
      if (state.mode === 'manual' || (await startWatching('start'))) run({ startedAt: now() });
    },

    pause() {
      if (state.phase === 'running') bank('paused');
    },

    async resume() {
      if (state.phase !== 'paused' || state.isWaiting) return;
      if (state.mode === 'manual' || (await startWatching('resume'))) run({});
    },

    stop() {
      if (state.phase !== 'idle') bank('finishing');
    },

    discard() {
      stopWatching();
      track = new TrackAccumulator(kind);
      lastPosition = null;
      runningSince = null;
      change({ ...NOTHING_RECORDED, phase: 'idle', mode: chosenMode });
    },

    /** Also once it is finished: where the signal doesn't reach, only the member knows the distance. */
    trackManually() {
      if (state.phase !== 'idle' && state.phase !== 'finishing') return;
      stopWatching();
      // Whoever has run indoors may well go out the next time.
      if (state.phase === 'idle') chosenMode = 'manual';
      change({ mode: 'manual', isLocationRefused: false, isWaiting: false });
    },

    lock: () => change({ isLocked: true }),
    unlock: () => change({ isLocked: false }),

    /** Twice a second while it runs. */
    tick() {
      if (state.phase !== 'running') return;
      change({
        elapsedMs: elapsed(),
        isSignalLost:
          state.mode === 'gps' && state.readout.points > 0 && now() - lastHeardAt > SIGNAL_LOST_MS,
      });
    },

    close: stopWatching,
  };
};

export type Recording = ReturnType<typeof createRecording>;
