import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { test } from 'node:test';
import { memberTables } from './store/memberTables';
import { INPUTS, type Owner, RECORDS, SHARED_ROUTES } from './testRecords';
import { startTestServer } from './testServer';

/** Those of nobody in particular, and what tests of their own ask for: with a password, and with money. */
const TRIED_ELSEWHERE =
  /\/(auth|analytics-events|checkout-stand-in|test-controls|password|2fa|with-credit|verify)\b|^DELETE \/users\/me$/;

test("no route shows or changes what is another member's, and none does twice what comes again or writes what was read", async () => {
  const { app, request, signUp, services } = startTestServer();
  const { db, sessions } = services;
  const stranger = await signUp();
  const asked = new Set<string>();

  // Signing up takes long, by design; copies do as well.
  const newOwner = (): Owner => {
    const id = randomUUID();
    const copied = db.members.find({ id: stranger.id })!;
    db.members.insert({ ...copied, id, email: `${id}@example.in`, referralCode: id });
    const { accessToken: token } = sessions.start(id, 'A phone');
    return {
      id,
      services,
      ask: async (method, path, body) => {
        // Each change is sent again, as after a lost answer.
        const { status, data } = await request(method, path, { token, body });
        asked.add(`${method} ${path}`);
        assert.ok(status < 300, `${method} ${path} fails for the owner: ${status} ${JSON.stringify(data)}`);
        return data as never;
      },
    };
  };

  /** The path with the ids of new records in it. */
  const pathTo = async (path: string, owner: Owner) => {
    const ids: Record<string, string> = {};
    let filled = path;
    for (const { 0: place, index } of path.matchAll(/:\w+/g)) {
      const kind = path.slice(0, index + place.length);
      const make = RECORDS[kind] ?? assert.fail(`testRecords.ts can't make a record for ${kind}`);
      ids[place.slice(1)] = await make(owner, ids);
      filled = filled.replace(place, encodeURIComponent(ids[place.slice(1)]!));
    }
    return filled;
  };

  const tables = memberTables(db.sql);
  const foreignRows = () =>
    tables.flatMap(({ name, owner }) =>
      db.sql.all<{ id?: string }>(`SELECT * FROM ${name} WHERE ${owner} <> ?`)(stranger.id),
    );

  for (const kind of Object.keys(RECORDS)) await pathTo(kind, newOwner());
  // Each stands there with all that checks its requests first.
  const routes = app.routes.filter(
    ({ method, path }, index, all) =>
      path.startsWith('/api/') &&
      method !== 'ALL' &&
      all.findIndex((each) => each.method === method && each.path === path) === index,
  );
  assert.ok(routes.length > 200);
  for (const { method, path: apiPath } of routes) {
    const route = apiPath.replace('/api', '');
    const name = `${method} ${route}`;
    const { accessToken: token } = sessions.start(stranger.id, 'A phone');
    const hasId = route.includes(':');

    const owner = newOwner();
    const path = await pathTo(route, owner);
    const { query = '', body } = (await INPUTS[name]?.(owner)) ?? {};
    const before = foreignRows();
    const { status, data } = await request(method, path + query, { token, body });
    assert.deepEqual(foreignRows(), before, `${name} changes foreign records`);
    const answer = JSON.stringify(data) ?? '';
    const shown = before.find(({ id }) => id && answer.includes(id));
    assert.equal(shown, undefined, `${name} shows a foreign record`);

    if (hasId && !SHARED_ROUTES.includes(name)) assert.equal(status, 404, name);
    else assert.ok(status < 500, name);
    // What the owner can't do either would prove nothing.
    const isUntried = method !== 'GET' && !asked.has(name) && !TRIED_ELSEWHERE.test(name);
    if (hasId || INPUTS[name] || isUntried) await owner.ask(method, path + query, body);

    // Whoever reads the same again must wait for no other program that writes.
    if (method !== 'GET') continue;
    db.sql.database.pragma('query_only = ON');
    if (hasId) await owner.ask(method, path + query);
    else assert.ok((await request(method, path + query, { token })).status < 500, `${name} writes`);
    db.sql.database.pragma('query_only = OFF');
  }
});
