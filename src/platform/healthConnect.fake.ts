import { clock } from './clock.fake';
import type { HealthConnect, HealthConnectRecordType } from './healthConnect';
import { type SimulatedState, simulateHealthConnect } from './healthConnectSimulation';

const START: SimulatedState = { sdkStatus: 3, readError: null };

let state = START;
let granted: HealthConnectRecordType[] = [];
let answer: HealthConnectRecordType[] = [];

const simulated = () =>
  simulateHealthConnect({
    now: clock.now,
    state: () => state,
    granted: () => granted,
    request: async () => {
      granted = answer;
    },
    // As on a phone, what was allowed stays so until the process ends.
    revokeAll() {},
    openSettings() {},
  });

/** Tests may replace single answers; a reset brings them back. */
export const healthConnect: HealthConnect = simulated();

/** What the member allows when asked. */
export const answerHealthRequest = (types: HealthConnectRecordType[]) => {
  answer = types;
};

export const setHealthConnect = (changes: Partial<SimulatedState>) => {
  state = { ...state, ...changes };
};

export const resetHealthConnect = () => {
  Object.assign(healthConnect, simulated());
  state = START;
  granted = [];
  answer = [];
};
