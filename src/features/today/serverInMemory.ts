import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { areasFor } from '../../../server/areas';
import { createApp } from '../../../server/frame/app';
import { createClock } from '../../../server/frame/clock';
import { openServices } from '../../../server/frame/services';
import { readSettings } from '../../../server/frame/settings';
import { startFakeServer, stopFakeServer } from '../../api/http/fakeServer';
import { clearTokens, storeTokens } from '../../api/http/tokens';

const ORIGIN = { incoming: { socket: { remoteAddress: '10.0.0.1' } } };

/**
 * The product's own server answers the requests of a test, for one member who is signed in. The world's clock stands still;
 * the member's goes with that of the phone.
 */
export const startServerInMemory = async (world: Date) => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-server-'));
  const settings = readSettings({
    DATABASE: ':memory:',
    DATA_FOLDER: join(folder, 'data'),
    APP_FOLDER: join(folder, 'app'),
    PUBLIC_URL: 'https://quvera.example/',
    TEST_CONTROLS: '1',
  });
  const services = openServices(
    settings,
    createClock(() => world.getTime()),
  );
  const app = createApp(services, areasFor(settings));
  const send = async (line: string, body: unknown, headers: Record<string, string>) => {
    const [method = 'GET', path = ''] = line.split(' ');
    const sent = body === undefined ? undefined : JSON.stringify(body);
    return app.request(`/api${path}`, { method, body: sent, headers }, ORIGIN);
  };
  const json = { 'content-type': 'application/json' };
  const account = { fullName: 'Asha', email: 'asha@example.in', password: 'long enough' };
  const { tokens, user } = await (await send('POST /auth/signup', account, json)).json();
  await storeTokens(tokens.accessToken, tokens.refreshToken);
  startFakeServer(async ({ line, body, headers }) => {
    const answer = await send(line, body, headers);
    return [answer.status, (await answer.text()) || undefined, Object.fromEntries(answer.headers)];
  });

  return {
    services,
    memberId: user.id as string,
    setNow: (now: Date) => {
      const clockAheadMinutes = (now.getTime() - world.getTime()) / 60_000;
      services.db.members.update({ id: user.id }, { clockAheadMinutes });
    },
    ask: async <Data>(line: string, body?: object): Promise<Data> => {
      const headers = {
        ...json,
        authorization: `Bearer ${tokens.accessToken}`,
        'idempotency-key': randomUUID(),
      };
      const answer = await send(line, body, headers);
      const text = await answer.text();
      if (!answer.ok) throw new Error(`${line}: ${answer.status} ${text}`);
      return (text && JSON.parse(text)) as Data;
    },
    stop: async () => {
      stopFakeServer();
      await clearTokens();
      services.db.sql.database.close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
};
