import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after } from 'node:test';
import type { SignedInResponse } from '../src/api/account/auth';
import { areasFor } from './areas';
import { createApp } from './frame/app';
import type { Area } from './frame/area';
import { addMinutes, createClock } from './frame/clock';
import { openServices } from './frame/services';
import { readSettings } from './frame/settings';

type Options = { token?: string; body?: unknown; address?: string; headers?: Record<string, string> };

/** The whole server in memory, with a clock that stands still until the test moves it. */
export const startTestServer = ({
  env = {},
  areas = [],
}: {
  env?: Record<string, string>;
  areas?: Area[];
} = {}) => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-server-'));
  after(() => rmSync(folder, { recursive: true, force: true }));
  let time = new Date('2026-03-02T04:00:00Z');
  const settings = readSettings({
    DATABASE: ':memory:',
    DATA_FOLDER: join(folder, 'data'),
    APP_FOLDER: join(folder, 'app'),
    PUBLIC_URL: 'https://quvera.example/',
    TEST_CONTROLS: '1',
    ...env,
  });
  const services = openServices(
    settings,
    createClock(() => time.getTime()),
  );
  const app = createApp(services, [...areasFor(settings), ...areas]);

  const requestOnce = async <Data = unknown>(
    method: string,
    path: string,
    { token, body, address = '10.0.0.1', headers }: Options = {},
  ) => {
    const answer = await app.request(
      `/api${path}`,
      {
        method,
        headers: {
          ...(body !== undefined && { 'content-type': 'application/json' }),
          ...(token && { authorization: `Bearer ${token}` }),
          ...headers,
        },
        body: typeof body === 'string' || body === undefined ? body : JSON.stringify(body),
      },
      { incoming: { socket: { remoteAddress: address } } },
    );
    const text = await answer.text();
    const isJson = answer.headers.get('content-type')?.startsWith('application/json');
    return { status: answer.status, data: (isJson ? JSON.parse(text) : text || undefined) as Data };
  };

  /** Every change comes a second time, as if its answer had been lost: nothing is done twice, and the answer is the first. */
  const request = async <Data = unknown>(method: string, path: string, options: Options = {}) => {
    const headers = { 'idempotency-key': randomUUID(), ...options.headers };
    const first = await requestOnce<Data>(method, path, { ...options, headers });
    if (method === 'GET' || !options.token || first.status >= 300) return first;
    const written = () => services.db.sql.first('SELECT total_changes() AS rows')();
    const before = written();
    const again = await requestOnce<Data>(method, path, { ...options, headers });
    assert.deepEqual([again, written()], [first, before], `${method} ${path} is done twice`);
    return first;
  };

  let accounts = 0;
  return {
    services,
    folder,
    app,
    request,
    now: () => time,
    pass: (minutes: number) => {
      time = addMinutes(time, minutes);
    },
    signUp: async (details: Record<string, string> = {}) => {
      accounts += 1;
      const account = {
        fullName: 'Asha',
        email: `a${accounts}@example.in`,
        password: 'long enough',
        ...details,
      };
      const { data } = await request<SignedInResponse>('POST', '/auth/signup', { body: account });
      const { id } = data.user;
      /** From a phone that stays signed in, however much time passes. */
      const send = <Data = unknown>(
        method: string,
        path: string,
        body?: object,
        headers?: Options['headers'],
      ) => {
        const { accessToken: token } = services.sessions.start(id, 'A phone');
        return request<Data & ErrorBody>(method, path, { token, body, headers });
      };
      /** For what must succeed. */
      const ask = async <Data = unknown>(method: string, path: string, body?: object): Promise<Data> => {
        const { status, data } = await send<Data>(method, path, body);
        assert.ok(status < 300, `${method} ${path}: ${status} ${JSON.stringify(data)}`);
        return data;
      };
      return { ...account, ...data.tokens, id, send, ask };
    },
  };
};

export type ErrorBody = {
  error: { code: string; message: string; details: { fieldErrors?: Record<string, string[]> } };
};
