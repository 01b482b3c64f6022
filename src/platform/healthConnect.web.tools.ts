import type { HealthConnect, HealthConnectRecordType } from './healthConnect';
import { simulateHealthConnect } from './healthConnectSimulation';

const GRANTED = 'simulated-health/granted';
/** Set in the browser's storage by journeys and by whoever tries a phone that can't do it. */
const STATUS = 'simulated-health/status';
const READ_ERROR = 'simulated-health/read-error';
const BEAT_SECONDS = 'simulated-health/beat-seconds';

const TYPES: HealthConnectRecordType[] = [
  'Steps',
  'ActiveCaloriesBurned',
  'RestingHeartRate',
  'HeartRate',
  'HeartRateVariabilityRmssd',
  'SleepSession',
  'OxygenSaturation',
  'Weight',
  'BloodPressure',
  'Vo2Max',
  'ExerciseSession',
  'Distance',
  'BodyFat',
  'RespiratoryRate',
];

const typesIn = (text: string | null) => {
  const names = text?.split(',').map((name) => name.trim()) ?? [];
  return names.includes('all') ? TYPES : TYPES.filter((type) => names.includes(type));
};

// Read when the page opens: like a phone's app, the page keeps what was taken away until it is opened anew.
let granted = typesIn(localStorage.getItem(GRANTED));

/** Stands in for the phone's own dialog; calling it off changes nothing. */
const ask = () => {
  const answer = window.prompt(
    `Simulated Health Connect: what may be read? "all", "none", or some of ${TYPES.join(', ')}`,
    granted.length ? granted.join(', ') : 'all',
  );
  if (answer === null) return;
  granted = typesIn(answer);
  localStorage.setItem(GRANTED, granted.join(','));
};

export const healthConnect: HealthConnect = simulateHealthConnect({
  now: () => new Date(),
  state: () => ({
    sdkStatus: Number(localStorage.getItem(STATUS) ?? 3),
    readError: localStorage.getItem(READ_ERROR),
  }),
  granted: () => granted,
  request: async () => ask(),
  revokeAll: () => localStorage.removeItem(GRANTED),
  openSettings: ask,
  beatSeconds: Number(localStorage.getItem(BEAT_SECONDS) ?? 300),
});
