import { createServer, request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { setTimeout as sleep } from 'node:timers/promises';

const BYTES_A_SECOND = 50_000;
const ANSWER_MS = 300;
const PIECE = 1000;

/** The server as a phone reaches it from a village. The app itself comes at once: a phone has it installed. */
export const openSlowLine = async (url) => {
  let isFreeAt = 0;
  let underWay = 0;
  let taken = { requests: 0, bytes: 0 };
  const ask = ({ url: path, method, headers }, body) =>
    new Promise((resolve, reject) => {
      request(new URL(path, url), { method, headers }, resolve).on('error', reject).end(body);
    });
  /** Answers that are under way together share the line. */
  const carry = async (length) => {
    const now = performance.now();
    isFreeAt = Math.max(isFreeAt, now) + (length / BYTES_A_SECOND) * 1000;
    await sleep(isFreeAt - now);
    taken.bytes += length;
  };

  const server = createServer(async (asked, answer) => {
    const body = await buffer(asked);
    const isSlow = asked.url.startsWith('/api/');
    underWay += 1;
    if (isSlow) {
      taken.requests += 1;
      await sleep(ANSWER_MS);
    }
    const found = await ask(asked, body);
    answer.writeHead(found.statusCode, found.headers);
    for await (const chunk of found) {
      // Whoever closes the page wants no more of it.
      for (let from = 0; from < chunk.length && !answer.destroyed; from += PIECE) {
        const piece = chunk.subarray(from, from + PIECE);
        if (isSlow) await carry(piece.length);
        answer.write(piece);
      }
    }
    answer.end();
    underWay -= 1;
  });
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://localhost:${server.address().port}`,
    /** What has come since it was last asked. */
    take: () => {
      const before = taken;
      taken = { requests: 0, bytes: 0 };
      return before;
    },
    isBusy: () => underWay > 0 || taken.requests > 0,
    close: () => server.close(),
  };
};
