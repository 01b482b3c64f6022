import assert from 'node:assert/strict';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import type { Profile } from '../../src/api/account/auth';
import { photoTag } from '../../src/lib/account/photoTag';
import { type ErrorBody, startTestServer } from '../testServer';
import { deleteMember, finishDeletions } from './deleteMember';

test('a member changes their profile, within its lists', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const change = (body: object) => request<Profile & ErrorBody>('PATCH', '/users/me', { token, body });

  await change({
    fullName: ' Asha V ',
    phone: '+91 98765 43210',
    countryCode: 'IN',
    languagePreference: 'ta',
  });
  await change({ unitPreferences: { weight: 'lb', height: 'ft' }, unitSystem: 'imperial' });
  const { data } = await change({ unitPreferences: { weight: 'kg' }, notificationsEnabled: false });
  const { data: stored } = await request<Profile>('GET', '/users/me', { token });
  assert.deepEqual(data.user, stored.user);
  const { id, email, createdAt, referralCode, ...rest } = stored.user;
  assert.deepEqual(rest, {
    fullName: 'Asha V',
    phone: '+91 98765 43210',
    countryCode: 'IN',
    languagePreference: 'ta',
    unitPreferences: { weight: 'kg', height: 'ft' },
    unitSystem: 'imperial',
    notificationsEnabled: false,
    twoFactorEnabled: false,
  });

  const refused: [body: object, field: string][] = [
    [{ fullName: ' ' }, 'fullName'],
    [{ languagePreference: 'fr' }, 'languagePreference'],
    [{ accentColor: 'pink' }, 'accentColor'],
    [{ countryCode: 'in' }, 'countryCode'],
    [{ unitPreferences: { weight: 'stone' } }, 'unitPreferences.weight'],
  ];
  for (const [body, field] of refused) {
    const { status, data: failure } = await change(body);
    assert.deepEqual([status, Object.keys(failure.error.details.fieldErrors ?? {})], [422, [field]]);
  }
  // What only the server decides can't be sent along.
  await change({ email: 'other@example.in', twoFactorEnabled: true, id: 'x' });
  assert.deepEqual((await request<Profile>('GET', '/users/me', { token })).data.user, stored.user);

  const { phone, ...withoutPhone } = stored.user;
  assert.deepEqual((await change({ phone: null })).data.user, withoutPhone);
});

test('a profile photo is a JPEG of bearable size, and stored once', async () => {
  const { request, signUp, services } = startTestServer();
  const { accessToken: token, id: memberId } = await signUp();
  const save = async (imageData: string) =>
    (await request('PUT', '/users/me/photo', { token, body: { imageData } })).status;
  const stored = async () => (await request('GET', '/users/me/photo', { token })).data;
  const jpeg = `data:image/jpeg;base64,${Buffer.from('ffd8ffe000104a464946', 'hex').toString('base64')}`;

  assert.deepEqual(await stored(), { photo: null });
  assert.equal(await save(jpeg), 200);
  assert.deepEqual(services.db.givenAnswers.list({ memberId }), [], 'its answer is too large to be kept');
  assert.equal(await save(jpeg + 'A'.repeat(1_400_000)), 422);
  assert.equal(await save(jpeg.replace('jpeg', 'svg+xml')), 422);
  assert.equal(await save('data:image/jpeg;base64,PHN2Zz4='), 422);
  assert.equal(await save(`${jpeg}" onerror="`), 422);
  assert.deepEqual(await stored(), { photo: { imageData: jpeg } });
  const ask = async (imageData: string) => {
    const known = encodeURIComponent(photoTag({ imageData }));
    return (await request('GET', `/users/me/photo?known=${known}`, { token })).data;
  };
  assert.deepEqual(await ask(jpeg), { isKnown: true });
  assert.deepEqual(await ask(jpeg.replace('AQ', 'AR')), { photo: { imageData: jpeg } });
  assert.equal((await request('DELETE', '/users/me/photo', { token })).status, 204);
  assert.deepEqual(await stored(), { photo: null });
});

test('a new password takes the old one and signs every device out', async () => {
  const { request, signUp, services } = startTestServer();
  const asha = await signUp();
  const phone = { token: asha.accessToken };
  await request('POST', '/devices/push-token', { ...phone, body: { token: 'p', platform: 'android' } });
  const change = (currentPassword: string, newPassword: string) =>
    request<ErrorBody>('PATCH', '/users/me/password', { ...phone, body: { currentPassword, newPassword } });
  const logIn = async (password: string) =>
    (await request('POST', '/auth/login', { body: { email: asha.email, password } })).status;

  const wrong = await change('a guess', 'another one');
  assert.deepEqual([wrong.status, wrong.data.error.code], [403, 'wrong_password']);
  assert.equal((await change(asha.password, 'short')).status, 422);
  assert.equal((await request('GET', '/users/me', phone)).status, 200);

  assert.equal((await change(asha.password, 'another one')).status, 204);
  assert.equal((await request('GET', '/users/me', phone)).status, 401);
  assert.deepEqual(services.db.pushTokens.list({ memberId: asha.id }), []);
  assert.deepEqual([await logIn(asha.password), await logIn('another one')], [401, 200]);
});

test('onboarding is done once it was submitted', async () => {
  const { request, signUp } = startTestServer();
  const { accessToken: token } = await signUp();
  const isDone = async () => (await request<Profile>('GET', '/users/me', { token })).data.onboardingCompleted;
  assert.equal(await isDone(), false);
  assert.equal((await request('PUT', '/users/me/onboarding', { token, body: {} })).status, 200);
  assert.equal(await isDone(), true);
});

test('deleting the account takes the password and leaves nothing of the member', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-deletion-'));
  after(() => rmSync(folder, { recursive: true }));
  const { request, signUp, services } = startTestServer({ env: { DATABASE: join(folder, 'quvera.db') } });
  const asha = await signUp();
  const other = await signUp();
  const remove = (password: string) =>
    request<ErrorBody>('DELETE', '/users/me', { token: asha.accessToken, body: { password } });
  const { accessToken: token, password } = asha;
  await request('POST', '/users/me/2fa/setup', { token, body: { password } });
  await request('POST', '/users/me/exports', { token: asha.accessToken });
  for (const { email: to } of [asha, other]) await services.outbox.send({ to, subject: 'Hello', text: '' });
  /** Whatever stands in the database's files, deleted or not. */
  const whole = () =>
    readdirSync(folder)
      .map((name) => readFileSync(join(folder, name), 'latin1'))
      .join();

  const refused = await remove(other.password.toUpperCase());
  assert.deepEqual([refused.status, refused.data.error.code], [403, 'wrong_password']);
  assert.ok(whole().includes(asha.id) && whole().includes(asha.email));
  assert.equal((await remove(asha.password)).status, 204);
  assert.ok(!whole().includes(asha.id) && !whole().includes(asha.email));
  const letters = readdirSync(services.outbox.folder).map((name) =>
    readFileSync(join(services.outbox.folder, name), 'utf8'),
  );
  assert.deepEqual(letters, [`To: ${other.email}\nSubject: Hello\n\n\n`]);
  assert.equal((await request('GET', '/users/me', { token: other.accessToken })).status, 200);
});

test('a deletion keeps nobody waiting, and the next start ends one that was cut short', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-deletion-'));
  after(() => rmSync(folder, { recursive: true }));
  const env = { DATABASE: join(folder, 'quvera.db') };
  const { signUp, request, services } = startTestServer({ env });
  const asha = await signUp();
  const countOf = ({ db }: typeof services) => db.waterLogs.list({ memberId: asha.id }).length;
  services.db.sql.run(`
    WITH RECURSIVE numbers (number) AS (SELECT 1 UNION ALL SELECT number + 1 FROM numbers WHERE number < 20000)
    INSERT INTO water_logs (id, member_id, glasses, logged_at) SELECT number, ?, 1, number FROM numbers`)(
    asha.id,
  );

  const deletion = deleteMember(services, asha.id);
  assert.equal((await request('GET', '/users/me', { token: asha.accessToken })).status, 401);
  assert.ok(countOf(services) > 0);
  services.db.sql.database.close();
  await assert.rejects(deletion);

  const next = startTestServer({ env });
  assert.ok(countOf(next.services) > 0);
  const body = { fullName: 'Asha', email: asha.email, password: asha.password };
  for (const email of [asha.email, asha.id]) {
    assert.equal((await next.request('POST', '/auth/login', { body: { ...body, email } })).status, 401);
  }
  assert.equal((await next.request('POST', '/auth/signup', { body })).status, 200, 'the address is free');
  await finishDeletions(next.services);
  assert.equal(countOf(next.services), 0);
  assert.equal(next.services.db.members.find({ id: asha.id }), undefined);
});

test('a phone that has no sign-in left can ask whether the account is gone', async () => {
  const { request, signUp } = startTestServer();
  const [asha, ravi] = [await signUp(), await signUp()];
  const deleted = async () =>
    (await request('POST', '/auth/deleted-members', { body: { memberIds: [asha.id, ravi.id, 'x'] } })).data;
  const remove = (password: string) =>
    request('DELETE', '/users/me', { token: asha.accessToken, body: { password } });
  await remove('a guess');
  assert.deepEqual(await deleted(), { deleted: [] });
  await remove(asha.password);
  assert.deepEqual(await deleted(), { deleted: [asha.id] });
});
