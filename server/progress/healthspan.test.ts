import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { OnboardingProfile } from '../../src/api/account/onboarding';
import type { DeviceSyncSample } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import type {
  HealthReading,
  HealthReadingKind,
  Healthspan,
  LongTermTrendMonth,
} from '../../src/api/progress/healthspan';
import { type ErrorBody, startTestServer } from '../testServer';

const TODAY = '2026-03-02';
const WATCH = { provider: 'health_connect', name: 'Health Connect', kind: 'other' };
const BAND = { provider: 'fitbit', name: 'A band', kind: 'band' };
const ACTIVITY = { frequency: 'weekly', intensity: 'breathless', duration: 'over_60' };
const SIGNED_UP: Partial<OnboardingProfile> = {
  gender: 'female',
  dateOfBirth: '1971-03-02',
  weightKg: 70,
  heightCm: 160,
  waistCm: 88,
  medicalConditions: ['None'],
};

const { signUp, services, pass } = startTestServer();

const newMember = async (profile = SIGNED_UP) => {
  const { id, send, ask } = await signUp();
  await ask('PUT', '/users/me/onboarding', profile);
  return {
    id,
    send,
    ask,
    estimates: () => ask<Healthspan>('GET', '/healthspan'),
    press: (systolic: number, diastolic: number) =>
      ask('POST', '/healthspan/readings', { kind: 'blood_pressure', systolic, diastolic }),
    measure: async (device: object, date: string, sample: Omit<DeviceSyncSample, 'date'>) => {
      const { id: deviceId } = await ask<Device>('POST', '/devices', device);
      await ask('POST', `/devices/${deviceId}/sync`, { samples: [{ date, ...sample }] });
    },
    readings: async (kind: HealthReadingKind) =>
      (await ask<{ items: HealthReading[] }>('GET', `/healthspan/readings?kind=${kind}`)).items,
  };
};

test('the estimates rest on the newest of what was typed, measured and told', async () => {
  const { ask, estimates, press, measure } = await newMember();
  const before = await estimates();
  assert.deepEqual([before.age, before.sex, before.answers], [55, 'female', {}]);
  assert.deepEqual(before.fitness.missing, ['resting_hr', 'activity']);
  assert.equal(before.fitness.inputs.waistCm, 88);
  assert.equal(before.heart.inputs.bmi, 27.3);

  await measure(WATCH, '2025-06-01', { weightKg: 90, systolicBp: 170, diastolicBp: 99, restingHr: 90 });
  // An inch tape, with the unit at centimetres.
  await ask('POST', '/measurements', { waistCm: 34 });
  assert.deepEqual((await estimates()).fitness.missing, ['waist', 'resting_hr', 'activity']);
  await ask('POST', '/measurements', { waistCm: 84.5 });
  await ask('POST', '/measurements', { hipsCm: 100 });
  await ask('PUT', '/recovery', { date: TODAY, restingHeartRate: 61 });
  await ask('PUT', '/recovery', { date: '2026-02-20', restingHeartRate: 64 });
  const { fitness, heart } = await estimates();
  assert.deepEqual(fitness.inputs, { waistCm: 84.5, restingHr: 63, paIndex: null });
  assert.deepEqual([heart.inputs.bmi, heart.inputs.systolic, heart.inputs.bpReadings], [27.3, 170, 1]);

  await measure(WATCH, TODAY, { weightKg: 76.8 });
  await measure(WATCH, '2026-02-28', { systolicBp: 180, diastolicBp: 99 });
  await press(138, 84);
  await press(141, 87);
  await ask('PUT', '/healthspan/answers', { activity: ACTIVITY, smoking: 'never' });
  await ask('PUT', '/healthspan/answers', { bpMedication: false, smoking: 'former' });
  const after = await estimates();
  assert.deepEqual(after.answers, { activity: ACTIVITY, bpMedication: false, smoking: 'former' });
  const statuses = [after.fitness, after.heart, after.risk].map(({ status }) => status);
  assert.deepEqual(statuses, ['ready', 'ready', 'ready']);
  const { bmi, systolic, diastolic, bpReadings } = after.heart.inputs;
  assert.deepEqual([bmi, systolic, diastolic, bpReadings], [30, 140, 86, 2], 'only of this month');

  await measure(WATCH, '2026-02-25', { vo2max: 31.4 });
  const { vo2Source, vo2max, vo2At } = (await estimates()).fitness;
  assert.deepEqual([vo2Source, vo2max, vo2At], ['measured', 31.4, '2026-02-25T06:30:00.000Z']);
});

test('whoever withdraws the health consent gets no estimate, and keeps what was entered', async () => {
  const { ask, estimates, press, readings } = await newMember();
  await press(130, 80);
  await ask('PUT', '/healthspan/answers', { smoking: 'never' });
  const allow = (granted: boolean) =>
    ask('PATCH', '/users/me/consents', { type: 'health_data_processing', granted });
  await allow(false);
  const { fitness, heart, risk, answers } = await estimates();
  for (const { status, missing } of [fitness, heart, risk]) {
    assert.deepEqual([status, missing], ['consent_withdrawn', []]);
  }
  assert.deepEqual([risk.riskPct, heart.inputs.systolic, fitness.inputs.waistCm], [null, null, null]);
  assert.deepEqual([answers, (await readings('blood_pressure')).length], [{ smoking: 'never' }, 1]);
  await allow(true);
  assert.equal((await estimates()).risk.status, 'ready');
});

test('a condition counts from the moment that it is named, and an empty list says nothing', async () => {
  const { ask, estimates } = await newMember();
  const told = async (medicalConditions: string[], healthDataSkipped = false) => {
    const answers = { ...SIGNED_UP, medicalConditions, healthDataConsent: true, healthDataSkipped };
    await ask('PUT', '/users/me/onboarding', answers);
    const { heart, risk } = await estimates();
    const knows = !heart.missing.includes('health_answers');
    return [heart.status === 'heart_condition', knows, risk.diabetesNotIncluded];
  };
  assert.deepEqual(await told([]), [false, false, false]);
  assert.deepEqual(await told(['Prefer not to say']), [false, false, false]);
  assert.deepEqual(await told(['Diabetes'], true), [false, false, false]);
  assert.deepEqual(await told(['None']), [false, true, false]);
  assert.deepEqual(await told(['Asthma', 'Diabetes']), [false, true, true]);
  assert.deepEqual(await told(['Heart Condition']), [true, true, false]);
});

test('readings are kept newest first, beside those of devices', async () => {
  const { send, press, measure, readings } = await newMember();
  await measure(WATCH, TODAY, { systolicBp: 131, diastolicBp: 81, vo2max: 35 });
  await measure(BAND, TODAY, { systolicBp: 130, diastolicBp: 80 });
  await measure(BAND, '2026-02-27', { systolicBp: 126, diastolicBp: 79 });
  await press(120, 80);
  pass(1);
  await press(121, 80);
  pass(1);
  await press(120, 80);
  const shown = (await readings('blood_pressure')).map(
    ({ systolic, source, deviceName = 'typed' }) => `${systolic} ${source} ${deviceName}`,
  );
  assert.deepEqual(shown, [
    '120 manual typed',
    '121 manual typed',
    '120 manual typed',
    '130 device A band',
    '126 device A band',
  ]);
  assert.deepEqual(
    (await readings('vo2max')).map(({ vo2max }) => vo2max),
    [35],
  );
  pass(-2);

  const refused: [object, RegExp][] = [
    [{ kind: 'blood_pressure', systolic: 80, diastolic: 80 }, /higher/],
    [{ kind: 'blood_pressure', systolic: 261, diastolic: 80 }, /70 to 260/],
    [{ kind: 'blood_pressure', systolic: 120.5, diastolic: 80 }, /70 to 260/],
    [{ kind: 'vo2max', vo2max: 9.9 }, /10 to 90/],
    [{ kind: 'vo2max' }, /missing|10 to 90/],
  ];
  for (const [body, sentence] of refused) {
    const { status, data } = await send<ErrorBody>('POST', '/healthspan/readings', body);
    assert.equal(status, 422);
    assert.match(data.error.message, sentence);
  }
  const half = { activity: { ...ACTIVITY, duration: null } };
  assert.equal((await send('PUT', '/healthspan/answers', half)).status, 422);
});

test('the trends give each month the means of its days, whoever has measured them', async () => {
  const { ask, press, measure } = await newMember();
  await measure(WATCH, '2026-01-10', { steps: 4000, weightKg: 70.04, hrvMs: 40, sleepHours: 7 });
  await measure(BAND, '2026-01-10', { steps: 6000, weightKg: 71, hrvMs: 43, sleepHours: 8 });
  await measure(WATCH, '2026-01-11', { steps: 0, weightKg: 72, hrvMs: 46 });
  await measure(WATCH, '2026-01-12', { steps: 7001, systolicBp: 118, diastolicBp: 75 });
  await measure(WATCH, TODAY, { weightKg: 60 });
  await ask('PUT', '/recovery', { date: '2026-01-12', restingHeartRate: 60.4 });
  await ask('POST', '/measurements', { weightKg: 69, waistCm: 90 });
  await ask('POST', '/measurements', { weightKg: 69.4 });
  await press(120, 80);
  const { items } = await ask<{ items: LongTermTrendMonth[] }>('GET', '/healthspan/trends?months=6');
  const empty = {
    weightKg: null,
    waistCm: null,
    restingHr: null,
    hrvMs: null,
    sleepHours: null,
    steps: null,
    systolic: null,
    diastolic: null,
    vo2max: null,
  };
  assert.deepEqual(items, [
    { month: '2025-10', ...empty },
    { month: '2025-11', ...empty },
    { month: '2025-12', ...empty },
    {
      ...empty,
      month: '2026-01',
      weightKg: 71.5,
      restingHr: 60,
      hrvMs: 45,
      sleepHours: 8,
      steps: 6501,
      systolic: 118,
      diastolic: 75,
    },
    { month: '2026-02', ...empty },
    { ...empty, month: '2026-03', weightKg: 69.4, waistCm: 90, systolic: 120, diastolic: 80 },
  ]);
});

test('what members answered is sealed in the database, and alike in length', async () => {
  const sealedOf = async (answers: object) => {
    const { id, ask } = await newMember();
    await ask('PUT', '/healthspan/answers', answers);
    return services.db.healthspanAnswers.find({ memberId: id })!.answers;
  };
  const one = await sealedOf({ smoking: 'current' });
  const all = {
    activity: { frequency: 'less_than_weekly', intensity: 'near_exhaustion', duration: 'from_15_to_29' },
  };
  const other = await sealedOf({ smoking: 'current', bpMedication: false, ...all });
  assert.equal(one.length, other.length);
  assert.doesNotMatch(Buffer.from(one, 'base64').toString('latin1') + one, /current|smoking/);
});
