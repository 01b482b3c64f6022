import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { FormSubmission } from '../../src/api/coaching/formReviews';
import type { CoachingRelationship } from '../../src/api/coaching/relationships';
import { type ErrorBody, startTestServer } from '../testServer';

const clipOf = (bytes: number, type = 'video/mp4') =>
  `data:${type};base64,${Buffer.alloc(bytes, 7).toString('base64')}`;
const LARGEST = 6 * 1024 * 1024;

const start = async () => {
  const { request, signUp, services } = startTestServer();
  const { id: memberId, send: ask } = await signUp();
  return {
    request,
    ask,
    clips: () =>
      services.db.formSubmissions
        .list({ memberId })
        .map(({ video }) => Buffer.from(video.split(',')[1]!, 'base64')),
    send: (videoUrl: string, exerciseId?: string) =>
      ask<FormSubmission & ErrorBody>('POST', '/form-analysis', { videoUrl, exerciseId }),
    submissions: async () => (await ask<{ items: FormSubmission[] }>('GET', '/form-analysis')).data.items,
    relationships: async () =>
      (await ask<{ relationships: CoachingRelationship[] }>('GET', '/coaching/relationships/status')).data
        .relationships,
  };
};

test('a clip waits for the coach until the coach answers', async () => {
  const { ask, send, submissions, relationships } = await start();
  assert.deepEqual(await relationships(), []);
  const refused = await send(clipOf(10));
  assert.deepEqual([refused.status, refused.data.error.code], [409, 'no_active_coach']);
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  const [coach] = await relationships();
  assert.deepEqual([coach!.professionalFullName, coach!.status], ['Ravi Rao', 'active']);

  // The first answer was lost, and the member has named the exercise since.
  await send(clipOf(10));
  const first = (await send(clipOf(10), 'back-squat')).data;
  await send(clipOf(10, 'video/webm;codecs=vp9'));
  assert.deepEqual([first.status, first.exerciseName], ['queued', 'Barbell Back Squat']);
  await ask('POST', '/test-controls/form-review', { note: 'Sit back a little more.' });
  const [, reviewed] = await submissions();
  assert.deepEqual(
    (await submissions()).map(({ status, coachNote }) => [status, coachNote]),
    [
      ['queued', null],
      ['reviewed', 'Sit back a little more.'],
    ],
  );
  assert.equal(reviewed!.id, first.id);

  await ask('POST', '/test-controls/coaching-state', { status: 'requested' });
  assert.equal((await relationships())[0]!.status, 'requested');
  assert.equal((await send(clipOf(10))).status, 409);
});

test('only members may send large bodies, only here, and only clips', async () => {
  const { ask, request, send, submissions } = await start();
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  const largest = clipOf(LARGEST);
  assert.equal((await send(largest)).status, 200);
  assert.equal((await send(clipOf(LARGEST + 1024 * 1024))).status, 413);
  assert.equal((await request('POST', '/form-analysis', { body: { videoUrl: largest } })).status, 401);
  assert.equal((await ask('POST', '/routines', { name: largest, exercises: [] })).status, 413);
  for (const other of [
    'https://example.in/clip.mp4',
    clipOf(10, 'image/png'),
    'data:video/mp4;base64,',
    'x',
  ]) {
    assert.equal((await send(other)).status, 422, other);
  }
  assert.equal((await submissions()).length, 1);
});

test('a clip forgets where it was filmed, and keeps its length', async () => {
  const { ask, send, clips } = await start();
  await ask('POST', '/test-controls/coach', { fullName: 'Ravi Rao' });
  const box = (name: string, ...content: (Buffer | string)[]) => {
    const bytes = Buffer.concat(
      content.map((each) => (typeof each === 'string' ? Buffer.from(each, 'latin1') : each)),
    );
    const head = Buffer.alloc(8);
    head.writeUInt32BE(bytes.length + 8);
    head.write(name, 4, 'latin1');
    return Buffer.concat([head, bytes]);
  };
  const filmedAt = (place: string, spot: string) =>
    box(
      'moov',
      box('trak', box('udta', box('loci', spot))),
      box('udta', box('©xyz', place), box('name', 'Squat')),
    );
  const clip = Buffer.concat([
    box('ftyp', 'mp42'),
    filmedAt('+12.97+077.59/', 'MG Road'),
    box('mdat', '©xyz and loci'),
  ]);
  await send(`data:video/mp4;base64,${clip.toString('base64')}`);
  // Cut off in the middle of a box.
  await send(`data:video/mp4;base64,${clip.subarray(0, 40).toString('base64')}`);

  const [whole, cut] = clips();
  assert.equal(whole!.length, clip.length);
  assert.equal(cut!.length, 40);
  const text = whole!.toString('latin1');
  assert.doesNotMatch(text, /12\.97|MG Road/);
  assert.match(text, /Squat.*©xyz and loci/s);
});
