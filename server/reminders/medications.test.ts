import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { DueDose, Medication } from '../../src/api/reminders/medications';
import { A_MEDICINE } from '../testMedicine';
import { type ErrorBody, startTestServer } from '../testServer';

const METFORMIN = {
  ...A_MEDICINE,
  scheduleTimes: ['20:00', '08:00', '20:00'],
  startDate: '2026-03-01',
  detailedPreview: false,
};

const [INDIA, LONDON] = [-330, 0];

/** A member in India, at 9:30 of Monday, 2 March. */
const startMember = async () => {
  const { signUp, pass } = startTestServer();
  const { send } = await signUp();
  const add = async (medicine: object = {}) =>
    (await send<Medication>('POST', '/medications', { ...METFORMIN, ...medicine })).data;
  const due = async (date: string, offset = INDIA) => {
    const path = `/medications/due?date=${date}&tzOffsetMinutes=${offset}`;
    return (await send<{ items: DueDose[] }>('GET', path)).data.items;
  };
  /** Such as "20:00 pending". */
  const shown = async (date: string, offset = INDIA) =>
    (await due(date, offset)).map(({ scheduledFor, status }) => `${scheduledFor.slice(11, 16)} ${status}`);
  const mark = (
    { id }: Medication,
    scheduledFor: string,
    status = 'taken',
    snoozedUntil?: string,
    headers?: Record<string, string>,
  ) => send<ErrorBody>('POST', `/medications/${id}/doses`, { scheduledFor, status, snoozedUntil }, headers);
  const clear = ({ id }: Medication, scheduledFor: string, headers?: Record<string, string>) =>
    send(
      'DELETE',
      `/medications/${id}/doses?scheduledFor=${encodeURIComponent(scheduledFor)}`,
      undefined,
      headers,
    );
  return { send, add, due, shown, mark, clear, pass };
};

test('a medicine is kept as it was entered, its times in order, and refused where it could never be due', async () => {
  const { send, add } = await startMember();
  const medicine = await add();
  assert.deepEqual(medicine, { ...METFORMIN, id: medicine.id, scheduleTimes: ['08:00', '20:00'] });
  const changed = await send('PATCH', `/medications/${medicine.id}`, { dosage: '850 mg' });
  assert.deepEqual(changed.data, { ...medicine, dosage: '850 mg' });
  const list = async () => (await send<{ items: Medication[] }>('GET', '/medications')).data.items;
  assert.deepEqual(await list(), [changed.data]);

  const reminder = {
    category: 'water',
    label: 'Drink',
    hour: 8,
    minute: 0,
    daysOfWeek: [1],
    playSound: true,
    isEnabled: true,
    startDate: '2026-03-04',
  };
  const saved = (await send<{ id: string }>('POST', '/reminders', reminder)).data;
  const refused: [method: string, path: string, body: object][] = [
    ['POST', '/medications', { ...METFORMIN, scheduleTimes: [] }],
    ['POST', '/medications', { ...METFORMIN, scheduleTimes: ['25:00'] }],
    ['POST', '/medications', { ...METFORMIN, daysOfWeek: [] }],
    ['POST', '/medications', { ...METFORMIN, endDate: '2026-02-28' }],
    ['PATCH', `/medications/${medicine.id}`, { endDate: '2026-02-28' }],
    ['POST', '/reminders', { ...reminder, endDate: '2026-03-03' }],
    ['PATCH', `/reminders/${saved.id}`, { endDate: '2026-03-03' }],
  ];
  for (const [method, path, body] of refused) {
    assert.equal((await send(method, path, body)).status, 422, `${method} ${path} ${JSON.stringify(body)}`);
  }
  assert.equal((await send('DELETE', `/medications/${medicine.id}`)).status, 204);
  assert.deepEqual(await list(), []);
});

test('a hundred new times in a day are enough, and the doses of the past stay as they were', async () => {
  const { send, add, shown, pass } = await startMember();
  const { id } = await add({ scheduleTimes: ['12:00'] });
  await pass(24 * 60);
  const move = (time: string) => send<ErrorBody>('PATCH', `/medications/${id}`, { scheduleTimes: [time] });
  for (let twice = 0; twice < 50; twice++) {
    for (const time of ['20:00', '21:00']) assert.equal((await move(time)).status, 200);
  }
  const { status, data } = await move('20:00');
  assert.deepEqual([status, data.error.code], [429, 'too_many_changes']);
  assert.deepEqual(await shown('2026-03-02'), ['12:00 missed']);
  await pass(24 * 60);
  assert.equal((await move('20:00')).status, 200);
});

test('a dose is due, then missed after two hours or with its day, unless it is marked', async () => {
  const { add, due, shown, mark, clear, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00', '23:30'] });
  const [dose] = await due('2026-03-02');
  assert.deepEqual(dose, {
    medicationId: medicine.id,
    name: 'Metformin',
    dosage: '500 mg',
    scheduledFor: '2026-03-02T10:00:00+05:30',
    status: 'pending',
    loggedAt: null,
    snoozedUntil: null,
  });
  const first = dose!.scheduledFor;

  pass(40);
  await mark(medicine, first, 'snoozed', '2026-03-02T04:50:00.000Z');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 snoozed', '23:30 pending']);
  pass(10);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 pending', '23:30 pending']);
  pass(99);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 pending', '23:30 pending']);
  pass(1);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 missed', '23:30 pending']);

  await mark(medicine, first, 'taken');
  await mark(medicine, first, 'skipped');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 skipped', '23:30 pending']);
  assert.equal((await due('2026-03-02'))[0]?.loggedAt, '2026-03-02T06:30:00.000Z');
  for (const _ of [1, 2]) assert.equal((await clear(medicine, first)).status, 204);
  pass(12 * 60 - 1);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 missed', '23:30 pending']);
  pass(1);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 missed', '23:30 missed']);

  for (const [wrong, status] of [
    ['2026-03-02T11:00:00+05:30', 409],
    ['2026-03-01T10:00:00+05:30', 409],
    ['2026-02-30T10:00:00+05:30', 422],
    ['2026-03-02T04:30:00.000Z', 422],
  ] as const) {
    assert.equal((await mark(medicine, wrong)).status, status, wrong);
  }
});

test('of two medicines with one name, each dose says once which strength it is', async () => {
  const { add, due } = await startMember();
  const WARFARIN = { name: 'Warfarin', scheduleTimes: ['21:00'] };
  await add({ ...WARFARIN, dosage: '5 mg' });
  await add({ ...WARFARIN, name: 'warfarin', dosage: '1 mg' });
  await add({ scheduleTimes: ['22:00'] });
  const told = (await due('2026-03-02')).map(({ name, dosage }) => [name, dosage]);
  assert.deepEqual(told, [
    ['Warfarin, 5 mg', ''],
    ['warfarin, 1 mg', ''],
    ['Metformin', '500 mg'],
  ]);
});

test('a phone that still shows a dose as open hears that it was taken, and makes it due to nobody again', async () => {
  const { send, add, due, shown, mark, clear, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00'] });
  const { scheduledFor } = (await due('2026-03-02'))[0]!;
  pass(40);
  const snooze = () => mark(medicine, scheduledFor, 'snoozed', '2026-03-02T04:50:00.000Z');
  const undoSnooze = async () => (await clear(medicine, scheduledFor, { 'if-match': '"snoozed"' })).status;
  const markFirst = (status: string) =>
    mark(medicine, scheduledFor, status, undefined, { 'if-none-match': '*' });
  await snooze();
  assert.equal(await undoSnooze(), 204);
  await snooze();
  assert.equal((await markFirst('taken')).status, 204);
  for (const late of [snooze, () => markFirst('skipped'), () => markFirst('taken')]) {
    assert.equal((await late()).data.error.message, 'You have marked this dose as taken already.');
  }
  assert.equal(await undoSnooze(), 409);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 taken']);
  // Who knows of it can correct it.
  await mark(medicine, scheduledFor, 'skipped');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 skipped']);
  assert.equal((await clear(medicine, scheduledFor)).status, 204);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 pending']);
  // Rung at its old time, and taken at the new one.
  await send('PATCH', `/medications/${medicine.id}`, { scheduleTimes: ['11:00'] });
  await mark(medicine, '2026-03-02T11:00:00+05:30');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 skipped', '11:00 taken']);
  assert.equal((await markFirst('taken')).data.error.message, 'You have marked this dose as taken already.');
});

test('a dose that is moved to later after it was taken is due again from tomorrow on', async () => {
  const { send, add, due, shown, mark, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00', '20:00'] });
  const change = (scheduleTimes: string[]) => send('PATCH', `/medications/${medicine.id}`, { scheduleTimes });
  pass(40);
  await mark(medicine, '2026-03-02T10:00:00+05:30');
  await change(['14:00', '21:00']);
  assert.deepEqual(await shown('2026-03-02'), ['10:00 taken', '14:00 skipped', '21:00 pending']);
  // Without a moment, a mark silences the alert however early it is.
  assert.equal((await due('2026-03-02'))[1]!.loggedAt, null);
  const ofToday = ['10:00 taken', '15:00 skipped', '21:00 pending'];
  await change(['15:00', '21:00']);
  assert.deepEqual(await shown('2026-03-02'), ofToday, 'moved again');
  await send('PATCH', `/medications/${medicine.id}`, { isActive: false });
  await change(['14:00', '21:00']);
  await send('PATCH', `/medications/${medicine.id}`, { isActive: true });
  assert.deepEqual(
    await shown('2026-03-02'),
    ['10:00 taken', '14:00 skipped', '21:00 pending'],
    'in a pause',
  );
  await change(['14:00', '18:00', '21:00']);
  assert.deepEqual(await shown('2026-03-02'), [
    '10:00 taken',
    '14:00 skipped',
    '18:00 pending',
    '21:00 pending',
  ]);
  assert.deepEqual(await shown('2026-03-03'), ['14:00 pending', '18:00 pending', '21:00 pending']);
  const once = { repeatMode: 'once', startDate: '2026-03-04', endDate: '2026-03-04' };
  const { id } = await add({ ...once, scheduleTimes: ['08:00'] });
  await mark(medicine, '2026-03-02T21:00:00+05:30');
  await change(['22:00']);
  assert.deepEqual((await shown('2026-03-02')).slice(-2), ['21:00 taken', '22:00 skipped']);
  const mistake = encodeURIComponent('2026-03-02T21:00:00+05:30');
  await send('DELETE', `/medications/${medicine.id}/doses?scheduledFor=${mistake}`);
  assert.equal((await shown('2026-03-02')).at(-1), '22:00 pending', 'marked by mistake');
  await send('DELETE', `/medications/${medicine.id}`);
  pass(2 * 24 * 60);
  await mark({ ...medicine, id }, '2026-03-04T08:00:00+05:30');
  await send('PATCH', `/medications/${id}`, { scheduleTimes: ['20:00'] });
  assert.deepEqual(await shown('2026-03-04'), ['08:00 taken', '20:00 pending']);
});

test('of two doses that were taken and moved, only the one that was marked by mistake is due again', async () => {
  const { send, add, shown, mark, clear, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['11:00', '12:00'] });
  pass(5);
  const [first, second] = ['2026-03-02T11:00:00+05:30', '2026-03-02T12:00:00+05:30'] as const;
  for (const dose of [first, second]) await mark(medicine, dose);
  await send('PATCH', `/medications/${medicine.id}`, { scheduleTimes: ['14:00', '15:00'] });
  await clear(medicine, first);
  assert.deepEqual(await shown('2026-03-02'), ['12:00 taken', '14:00 pending', '15:00 skipped']);
  await mark(medicine, '2026-03-02T14:00:00+05:30');
  await clear(medicine, second);
  assert.deepEqual(await shown('2026-03-02'), ['14:00 taken', '15:00 pending']);

  const other = await add({ scheduleTimes: ['11:00', '12:00'] });
  await send('DELETE', `/medications/${medicine.id}`);
  await mark(other, first);
  await mark(other, second, 'skipped');
  await send('PATCH', `/medications/${other.id}`, { scheduleTimes: ['14:00', '15:00'] });
  await clear(other, second);
  assert.deepEqual(await shown('2026-03-02'), ['11:00 taken', '14:00 skipped', '15:00 pending'], 'skipped');
  await clear(other, first);
  assert.deepEqual(await shown('2026-03-02'), ['14:00 pending', '15:00 pending']);
});

test('a dose that was taken stays done with when it is moved after its new time, and by way of a time that had passed', async () => {
  const { send, add, shown, mark, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00'] });
  const change = (time: string) => send('PATCH', `/medications/${medicine.id}`, { scheduleTimes: [time] });
  pass(40);
  await mark(medicine, '2026-03-02T10:00:00+05:30');
  await change('10:30');
  pass(30);
  await change('09:00');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 taken', '10:30 skipped']);
  await change('21:00');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 taken', '10:30 skipped', '21:00 skipped']);
  assert.deepEqual(await shown('2026-03-03'), ['21:00 pending']);
});

test('a dose that is moved before it is marked is taken once, and no other is taken for it', async () => {
  const { send, add, shown, mark, clear, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00'] });
  pass(40);
  await send('PATCH', `/medications/${medicine.id}`, { scheduleTimes: ['20:00'] });
  assert.deepEqual(await shown('2026-03-02'), ['10:00 pending', '20:00 pending']);
  await mark(medicine, '2026-03-02T10:00:00+05:30');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 taken', '20:00 skipped']);
  await clear(medicine, '2026-03-02T10:00:00+05:30');
  await mark(medicine, '2026-03-02T20:00:00+05:30');
  assert.deepEqual(await shown('2026-03-02'), ['10:00 skipped', '20:00 taken']);

  await send('DELETE', `/medications/${medicine.id}`);
  const other = await add({ scheduleTimes: ['11:00', '20:00'] });
  await mark(other, '2026-03-02T11:00:00+05:30');
  await send('PATCH', `/medications/${other.id}`, { scheduleTimes: ['21:00'] });
  assert.deepEqual(await shown('2026-03-02'), ['11:00 taken', '21:00 pending'], 'only the evening is left');
});

test('new times, a pause and an end change only the doses still to come', async () => {
  const { send, add, shown, mark, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['08:00', '12:00', '20:00'] });
  const change = (changes: object) => send('PATCH', `/medications/${medicine.id}`, changes);
  assert.deepEqual(await shown('2026-03-01'), []);
  assert.deepEqual(await shown('2026-03-02'), ['12:00 pending', '20:00 pending']);

  pass(3 * 60);
  await change({ scheduleTimes: ['11:00', '21:00'] });
  await mark(medicine, '2026-03-02T21:00:00+05:30');
  await change({ isActive: false });
  assert.deepEqual(await shown('2026-03-02'), ['12:00 pending', '21:00 taken']);
  assert.deepEqual(await shown('2026-03-03'), []);

  pass(24 * 60);
  await change({ isActive: true, repeatMode: 'selected', daysOfWeek: [2, 4], endDate: '2026-03-09' });
  assert.deepEqual(await shown('2026-03-03'), ['21:00 pending']);
  assert.deepEqual(await shown('2026-03-04'), []);
  assert.deepEqual(await shown('2026-03-05'), ['11:00 pending', '21:00 pending']);
  assert.deepEqual(await shown('2026-03-10'), []);
  await add({ repeatMode: 'once', startDate: '2026-03-11', daysOfWeek: [1], scheduleTimes: ['07:00'] });
  assert.deepEqual(await shown('2026-03-11'), ['07:00 pending']);
  assert.deepEqual(await shown('2026-03-16'), []);
});

test('a dose taken before a flight stays taken on its day, and the next are due by the new clock', async () => {
  const { add, shown, mark, pass } = await startMember();
  const medicine = await add({ scheduleTimes: ['10:00', '20:00'] });
  pass(60);
  await mark(medicine, '2026-03-02T10:00:00+05:30');
  assert.deepEqual(await shown('2026-03-02', LONDON), ['10:00 taken', '20:00 pending']);
  assert.deepEqual(await shown('2026-03-01', LONDON), []);
  pass(15 * 60);
  assert.deepEqual(await shown('2026-03-02', LONDON), ['10:00 taken', '20:00 pending']);
  assert.equal((await mark(medicine, '2026-03-02T20:00:00+00:00')).status, 204);
  assert.deepEqual(await shown('2026-03-02', INDIA), ['10:00 taken', '20:00 taken']);
});
