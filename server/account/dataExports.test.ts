import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { DataExport } from '../../src/api/account/dataExports';
import { notify } from '../frame/notify';
import { type ErrorBody, startTestServer } from '../testServer';
import { csvLine } from './exports/csv';
import { storedArchives } from './exports/storedArchives';
import { unzip } from './exports/unzip';

test('a member downloads everything about them, in their own script, until it expires', async () => {
  const { app, request, signUp, services, pass } = startTestServer();
  const asha = await signUp({ fullName: 'आशा वर्मा' });
  const token = asha.accessToken;
  const latest = async () =>
    (await request<{ export: DataExport | null }>('GET', '/users/me/exports/latest', { token })).data.export;
  const picture = Buffer.from('ffd8ff00', 'hex');
  const imageData = `data:image/jpeg;base64,${picture.toString('base64')}`;
  await request('PUT', '/users/me/photo', { token, body: { imageData } });
  await request('POST', '/test-controls/coach', { token, body: { fullName: 'Ravi Rao' } });
  const videoUrl = `data:video/webm;codecs=vp9;base64,${picture.toString('base64')}`;
  await request('POST', '/form-analysis', { token, body: { videoUrl } });
  await request('PUT', '/healthspan/answers', { token, body: { smoking: 'former' } });
  // Only the look of a picture: nobody has sent one there.
  notify(services, asha.id, { kind: 'system', title: 'For Asha', body: imageData });
  notify(services, (await signUp()).id, { kind: 'system', title: 'For somebody else', body: '' });

  assert.equal(await latest(), null);
  const { data: made } = await request<DataExport>('POST', '/users/me/exports', { token });
  assert.equal(made.status, 'ready');
  assert.deepEqual(await latest(), made);

  const path = `/users/me/exports/${made.id}/download`;
  const answer = await app.request(`/api${path}`, { headers: { authorization: `Bearer ${token}` } });
  const archive = Buffer.from(await answer.arrayBuffer());
  assert.equal(archive.length, made.zipSize);
  const files = unzip(archive);
  const sizes = files.reduce((sum, { data }) => sum + data.length, 0);
  assert.equal(
    made.groups.reduce((sum, { size }) => sum + size, 0),
    sizes,
  );
  const textOf = (name: string) => String(files.find((file) => file.name === name)?.data);
  assert.match(textOf('profile.csv'), /आशा वर्मा/);
  assert.match(textOf('notifications.csv'), /For Asha,"data:image/);
  assert.match(textOf('healthspan-answers.csv'), /"{""smoking"":""former""}"/);
  for (const media of ['profile-photos/1.jpeg', 'form-submissions/1.webm']) {
    assert.deepEqual(files.find(({ name }) => name === media)?.data, picture, media);
  }
  assert.match(textOf('summary.pdf'), /\(Name: see profile\.csv/);
  const { hash } = services.db.passwords.find({ memberId: asha.id })!;
  for (const { name, data } of files) {
    assert.ok(!data.includes(hash) && !data.includes('somebody else'), name);
  }

  pass(7 * 24 * 60);
  const { accessToken } = services.sessions.start(asha.id, '');
  const late = await request<ErrorBody>('GET', path, { token: accessToken });
  assert.deepEqual([late.status, late.data.error.code], [410, 'export_expired']);
  assert.deepEqual(services.db.exportParts.list({ memberId: asha.id }), []);
});

test('of an export that was cut short nothing is left after the next start', async () => {
  const { request, signUp, services } = startTestServer();
  const { accessToken: token, id: memberId } = await signUp();
  const { data } = await request<DataExport>('POST', '/users/me/exports', { token });
  const archives = storedArchives(services.db);
  await archives.begin(memberId, 'cut short').write(Buffer.alloc(1_000_000));
  const exports = () => services.db.exportParts.list({ memberId }).map(({ exportId }) => exportId);
  assert.deepEqual(exports(), [data.id, 'cut short']);
  await archives.removeUnnamed();
  assert.deepEqual(exports(), [data.id]);
});

test('spreadsheets show what was written and run none of it', () => {
  const cases: [value: string | number | boolean | object | null, cell: string][] = [
    [null, ''],
    [-1.5, '-1.5'],
    [true, 'yes'],
    ['Dal, "tadka"\nhot', '"Dal, ""tadka""\nhot"'],
    [['mon', 'tue'], '"[""mon"",""tue""]"'],
    ['+91 98765-43210', '+91 98765-43210'],
    ['=1+1', "'=1+1"],
    ["+cmd|' /C calc'!A0", "'+cmd|' /C calc'!A0"],
  ];
  for (const [value, cell] of cases) assert.equal(csvLine([value]), `${cell}\r\n`);
});
