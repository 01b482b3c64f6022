// A phone in a hurry. It has a thread of its own, so that nobody else waits for what it does itself.
import { randomUUID } from 'node:crypto';
import { workerData } from 'node:worker_threads';

const { url, token, method, body, atOnce, lastsMs } = workerData;
const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
const ends = performance.now() + lastsMs;

const goOn = async () => {
  while (performance.now() < ends) {
    const text = body && JSON.stringify({ ...body, clientId: randomUUID() });
    await (await fetch(url, { method, headers, body: text })).arrayBuffer();
  }
};
for (let each = 0; each < atOnce; each += 1) goOn();
