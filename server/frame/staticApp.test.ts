import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { startTestServer } from '../testServer';

test('links open the app, and only files whose name changes with their content are kept', async () => {
  const parent = mkdtempSync(join(tmpdir(), 'quvera-app-'));
  after(() => rmSync(parent, { recursive: true }));
  const folder = join(parent, 'app');
  mkdirSync(join(folder, '_expo/static/js'), { recursive: true });
  writeFileSync(join(folder, 'index.html'), '<p>the app</p>');
  writeFileSync(join(folder, '_expo/static/js/index-12ab.js'), 'run()');
  writeFileSync(join(parent, 'outside.txt'), 'not for others');
  const { app } = startTestServer({ env: { APP_FOLDER: folder } });

  const cases: [path: string, accept: string, status: number, cache: string, text: string][] = [
    ['/', '*/*', 200, 'no-cache', '<p>the app</p>'],
    ['/gym/CODE', '*/*', 200, 'no-cache', '<p>the app</p>'],
    ['/r/fit.life', 'text/html,*/*', 200, 'no-cache', '<p>the app</p>'],
    ['/reset-password?token=x', 'text/html', 200, 'no-cache', '<p>the app</p>'],
    ['/_expo/static/js/index-12ab.js', '*/*', 200, 'public, max-age=31536000, immutable', 'run()'],
    ['/_expo/static/js/index-gone.js', '*/*', 404, 'no-cache', 'Not found'],
    ['/..%2foutside.txt', '*/*', 404, 'no-cache', 'Not found'],
  ];
  for (const [path, accept, status, cache, text] of cases) {
    const answer = await app.request(path, { headers: { accept } });
    assert.deepEqual(
      [answer.status, answer.headers.get('cache-control'), await answer.text()],
      [status, cache, text],
      path,
    );
    assert.equal(answer.headers.get('referrer-policy'), 'no-referrer');
  }

  const linked = await app.request('/.well-known/assetlinks.json');
  assert.equal(linked.status, 404);
  const signed = startTestServer({ env: { ANDROID_CERTIFICATES: 'AA:BB, CC:DD' } });
  const [{ target }] = await (await signed.app.request('/.well-known/assetlinks.json')).json();
  assert.deepEqual(target.sha256_cert_fingerprints, ['AA:BB', 'CC:DD']);

  // Each phone on a slow line would hold the whole file.
  writeFileSync(join(folder, '_expo/static/js/large-34cd.js'), Buffer.alloc(5_000_000));
  const held = process.memoryUsage().arrayBuffers;
  const unread = await Promise.all(
    Array.from({ length: 10 }, () => app.request('/_expo/static/js/large-34cd.js')),
  );
  assert.ok(process.memoryUsage().arrayBuffers - held < 5_000_000);
  await Promise.all(unread.map(({ body }) => body?.cancel()));

  const known = (await app.request('/')).headers.get('etag') ?? '';
  assert.equal((await app.request('/', { headers: { 'if-none-match': known } })).status, 304);
});
