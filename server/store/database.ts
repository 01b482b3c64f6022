import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { accountTables } from './accounts';
import { activityTables } from './activities';
import { aiCoachTables } from './aiCoach';
import { coachingTables } from './coaching';
import { deviceTables } from './devices';
import { healthTables } from './health';
import { healthDayTables } from './healthDays';
import { medicationTables } from './medications';
import { notificationTables } from './notifications';
import { nutritionTables } from './nutrition';
import { partnerTables } from './partners';
import { privacyTables } from './privacy';
import { progressTables } from './progress';
import { openSql, type Sql } from './sql';
import { supportTables } from './support';
import { testControlTables } from './testControls';
import { trainingTables } from './training';
import { workoutTables } from './workouts';

const migrationsFolder = join(__dirname, 'migrations');

/** Each numbered file runs once, in the order of the names. A file that has landed is never edited. */
const migrate = ({ database, run, all, transaction }: Sql) => {
  database.exec('CREATE TABLE IF NOT EXISTS migrations (name TEXT PRIMARY KEY)');
  const done = new Set(all<{ name: string }>('SELECT name FROM migrations')().map(({ name }) => name));
  const record = run('INSERT INTO migrations (name) VALUES (?)');
  // A table that is rebuilt must not take the rows that refer to it along.
  database.pragma('foreign_keys = OFF');
  for (const name of readdirSync(migrationsFolder).sort()) {
    if (done.has(name)) continue;
    transaction(() => {
      database.exec(readFileSync(join(migrationsFolder, name), 'utf8'));
      const broken = database.pragma('foreign_key_check') as unknown[];
      if (broken.length) throw new Error(`${name} leaves rows that refer to nothing`);
      record(name);
    });
  }
  database.pragma('foreign_keys = ON');
};

/**
 * A phone hears only of the workouts that were packed behind the last one that it knows. After a backup was restored it may
 * know of later ones than the database does, so the places go on above all that were ever given.
 */
const passGivenPlaces = ({ database }: Sql) =>
  database.exec(`
    INSERT INTO sqlite_sequence (name, seq)
    SELECT 'packed_sessions', 0 WHERE 'packed_sessions' NOT IN (SELECT name FROM sqlite_sequence);
    UPDATE sqlite_sequence SET seq = max(seq, CAST(unixepoch('subsec') * 1000 AS INTEGER))
    WHERE name = 'packed_sessions'`);

export const openDatabase = (path: string) => {
  if (path !== ':memory:') mkdirSync(dirname(path), { recursive: true, mode: 0o700 });
  const sql = openSql(path);
  migrate(sql);
  passGivenPlaces(sql);
  return {
    sql,
    transaction: sql.transaction,
    ...accountTables(sql),
    ...notificationTables(sql),
    ...medicationTables(sql),
    ...privacyTables(sql),
    ...nutritionTables(sql),
    ...healthTables(sql),
    ...deviceTables(sql),
    ...healthDayTables(sql),
    ...progressTables(sql),
    ...trainingTables(sql),
    ...workoutTables(sql),
    ...partnerTables(sql),
    ...coachingTables(sql),
    ...activityTables(sql),
    ...aiCoachTables(sql),
    ...supportTables(sql),
    ...testControlTables(sql),
  };
};

export type Db = ReturnType<typeof openDatabase>;
