import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { startTestServer } from '../testServer';
import { memberTables } from './memberTables';
import { openSql } from './sql';

/** Everything else belongs to one member and goes with them. */
const SHARED_TABLES = ['content_versions', 'deleted_members', 'members', 'migrations'];

/** A secret beside other data would keep those from the member: it belongs into a table of its own. */
const SECRET_TABLES = [
  'authenticators',
  'export_parts',
  'given_answers',
  'one_time_tokens',
  'passwords',
  'push_tokens',
  'recovery_codes',
  'token_pairs',
];

test('every table names the member it belongs to, or is known to be shared', () => {
  const { sql } = startTestServer().services.db;
  const tables = sql.all<{ name: string }>(
    "SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite_%'",
  )();
  const ownerless = tables
    .map(({ name }) => name)
    .filter((name) => {
      const keys = sql.database.pragma(`foreign_key_list(${name})`) as Record<string, string>[];
      return !keys.some(
        (key) => key.from === 'member_id' && key.table === 'members' && key.on_delete === 'CASCADE',
      );
    });
  assert.deepEqual(ownerless.sort(), SHARED_TABLES);
});

test('the copy of their data that members download leaves out only what holds keys', () => {
  const secret = memberTables(startTestServer().services.db.sql).filter(({ isSecret }) => isSecret);
  assert.deepEqual(secret.map(({ name }) => name).sort(), SECRET_TABLES);
});

test('records survive a restart in a file and with a key that only their owner can read', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-data-'));
  after(() => rmSync(folder, { recursive: true }));
  const env = { DATABASE: join(folder, 'data/quvera.db'), DATA_FOLDER: join(folder, 'data') };
  const before = startTestServer({ env });
  const { accessToken: token } = await before.signUp();
  const sealed = before.services.vault.seal('a secret');
  before.services.db.sql.database.close();

  const { request, services } = startTestServer({ env });
  assert.equal((await request('GET', '/users/me', { token })).status, 200);
  assert.equal(services.vault.open(sealed), 'a secret');
  assert.equal(statSync(join(folder, 'data')).mode & 0o777, 0o700);
  assert.equal(statSync(join(folder, 'data/server.key')).mode & 0o777, 0o600);
});

test('whoever only reads waits for no other program that writes', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-data-'));
  after(() => rmSync(folder, { recursive: true }));
  const env = { DATABASE: join(folder, 'quvera.db') };
  const { signUp, request } = startTestServer({ env });
  const { accessToken: token } = await signUp();
  const read = async () => (await request('GET', '/meal-logs/today', { token })).status;
  // The first time the tokens are used is noted.
  await read();
  openSql(env.DATABASE).database.exec('BEGIN IMMEDIATE');
  assert.equal(await read(), 200);
});

test('tables give records as the app knows them, and never those of somebody else', () => {
  const sql = openSql(':memory:');
  sql.database.exec('CREATE TABLE notes (id TEXT, member_id TEXT, is_read BOOLEAN, tags JSON, read_at TEXT)');
  type Note = { id: string; memberId: string; isRead: boolean; tags: string[]; readAt: string | null };
  const notes = sql.table<Note>('notes');
  const note = { id: 'n1', memberId: 'asha', isRead: false, tags: ['a'], readAt: null };
  notes.insert(note);
  assert.deepEqual(notes.find({ id: 'n1', memberId: 'asha' }), note);

  notes.update({ id: 'n1', memberId: 'other' }, { isRead: true });
  assert.equal(notes.remove({ id: 'n1', memberId: 'other' }), 0);
  notes.update({ id: 'n1', memberId: 'asha' }, { readAt: 'now', tags: undefined });
  assert.deepEqual(notes.list({ memberId: 'asha' }), [{ ...note, readAt: 'now' }]);
  assert.throws(() => notes.remove({ id: undefined, memberId: 'asha' }), /Which rows/);
  assert.throws(() => notes.update({ memberId: 'asha' }, { ['id = 1; --' as 'id']: 'x' }), /no column/);
});

test('a server that is told to stop, also during its start, leaves its database whole in one file', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'quvera-stopped-'));
  after(() => rmSync(folder, { recursive: true }));
  const server = spawn(process.execPath, ['--import', 'tsx', join(__dirname, '../main.ts')], {
    env: { ...process.env, PORT: '0', DATA_FOLDER: folder, DATABASE: '' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const stopping = setInterval(() => {
    if (existsSync(join(folder, 'quvera.db'))) server.kill();
  }, 5);
  await once(server, 'exit');
  clearInterval(stopping);
  assert.deepEqual(readdirSync(folder).sort(), ['outbox', 'quvera.db', 'server.key']);
});
