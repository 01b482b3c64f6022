import assert from 'node:assert/strict';
import { once } from 'node:events';
import { request as open } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { after, test } from 'node:test';
import { setTimeout as pass } from 'node:timers/promises';
import { serve } from '@hono/node-server';
import * as v from 'valibot';
import { startTestServer } from '../testServer';
import { area } from './area';
import { createWaitingBytes } from './waitingBytes';

const CLIP_BYTES = 9_000_000;
const clip = JSON.stringify({ clip: 'x'.repeat(CLIP_BYTES - 100) });

/** A server at the end of a real line, which answers no clip until `answerClips` is called. */
const start = async () => {
  const arrived: number[] = [];
  let answerClips = () => {};
  const mayAnswer = new Promise<void>((resolve) => {
    answerClips = resolve;
  });
  const body = v.object({ clip: v.optional(v.string(), '') });
  const clips = area('/clips', ({ post }) => {
    post('/', { body, maxBodyBytes: CLIP_BYTES }, async ({ body }) => {
      await mayAnswer;
      arrived.push(body.clip.length);
    });
  });
  const { app, signUp } = startTestServer({ areas: [clips] });
  const server = serve({ fetch: app.fetch, port: 0, hostname: '127.0.0.1' });
  const sockets = new Set<Socket>();
  server.on('connection', (socket: Socket) => sockets.add(socket));
  await once(server, 'listening');
  after(() => {
    for (const socket of sockets) socket.destroy();
    server.close();
  });
  const { port } = server.address() as AddressInfo;
  const bytesRead = () => [...sockets].reduce((sum, socket) => sum + socket.bytesRead, 0);
  return {
    arrived,
    answerClips,
    signUp: async () => ({
      authorization: `Bearer ${(await signUp()).accessToken}`,
      'content-type': 'application/json',
    }),
    /** What the server has taken off the line, once it takes no more. */
    takenBytes: async () => {
      for (let before = 0; !before || before !== bytesRead(); ) {
        before = bytesRead();
        await pass(200);
      }
      return bytesRead();
    },
    send: async (headers: Record<string, string>, method: string, path: string, body: string) => {
      const answer = await fetch(`http://127.0.0.1:${port}/api${path}`, { method, headers, body });
      await answer.text();
      return answer.status;
    },
    /** Sends its first letters and no more. */
    beginClip: (headers: Record<string, string>, letters: number) => {
      const length = { 'content-length': clip.length };
      const sent = open({ port, path: '/api/clips', method: 'POST', headers: { ...headers, ...length } });
      sent.on('error', () => undefined);
      sent.write(clip.slice(0, letters));
      return sent;
    },
  };
};

test('however much a member sends at once, little of it waits in memory, and all of it arrives', async () => {
  const { arrived, answerClips, signUp, takenBytes, send } = await start();
  const [asha, ravi] = [await signUp(), await signUp()];
  const photo = JSON.stringify({ imageData: `data:image/jpeg;base64,${'/9j/'.repeat(300_000)}` });
  const sent = [
    ...Array.from({ length: 8 }, () => send(asha, 'POST', '/clips', clip)),
    ...Array.from({ length: 6 }, () => send(asha, 'POST', '/progress-photos', photo)),
    send(asha, 'PATCH', '/users/me', '{"fullName":"Asha"}'),
  ];
  const taken = await takenBytes();
  assert.ok(taken < 40_000_000, `${taken}`);
  assert.equal(await send(ravi, 'PATCH', '/users/me', '{"fullName":"Ravi"}'), 200);
  answerClips();
  assert.deepEqual(await Promise.all(sent), [...Array(8).fill(204), ...Array(7).fill(200)]);
  assert.deepEqual(arrived, Array(8).fill(CLIP_BYTES - 100));
});

test('whoever hangs up leaves their room to the next, and nothing of theirs is done', async () => {
  const { arrived, answerClips, signUp, takenBytes, send, beginClip } = await start();
  const asha = await signUp();
  const underWay = Array.from({ length: 3 }, () => beginClip(asha, 1_000_000));
  await takenBytes();
  const inLine = [1_000_000, 30].map((letters) => beginClip(asha, letters));
  const whole = send(asha, 'POST', '/clips', clip);
  await takenBytes();
  for (const lost of inLine) lost.destroy();
  await pass(100);
  for (const lost of underWay) lost.destroy();
  answerClips();
  assert.equal(await whole, 204);
  assert.deepEqual(arrived, [CLIP_BYTES - 100]);
});

test('what is small passes a full line, which has an end', async () => {
  const withRoomFor = createWaitingBytes();
  let leave = () => {};
  const stay = new Promise<void>((resolve) => {
    leave = resolve;
  });
  const clips = Array.from({ length: 103 }, () => withRoomFor('asha', CLIP_BYTES, () => stay));
  await assert.rejects(
    withRoomFor('asha', CLIP_BYTES, () => stay),
    { status: 429 },
  );
  assert.equal(await withRoomFor('asha', 1000, async () => 'done'), 'done');
  leave();
  await Promise.all(clips);
});
