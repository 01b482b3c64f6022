import { randomUUID } from 'node:crypto';
import Database from 'better-sqlite3';

const DEMO_DAYS = 84;
const LOGS = [
  'workout_sessions',
  'workout_exercises',
  'workout_sets',
  'meal_logs',
  'water_logs',
  'measurements',
  'recovery_logs',
  'mindfulness_logs',
  'activities',
  'progress_photos',
];

/**
 * Has one member live through the twelve weeks of another, so many times, each time further back. Gives the number of
 * workouts.
 */
export const repeatLife = (file, { of, by, times }) => {
  const db = new Database(file);
  const memberOf = db.prepare('SELECT id FROM members WHERE email = ?').pluck();
  const [from, to] = [memberOf.get(of), memberOf.get(by)];
  const ids = new Map();
  const newId = (id, time) => {
    const name = `${id} ${time}`;
    if (!ids.has(name)) ids.set(name, randomUUID());
    return ids.get(name);
  };
  const earlier = (date, time) =>
    new Date(Date.parse(date) - time * DEMO_DAYS * 86_400_000).toISOString().slice(0, date.length);
  const copyOf = (column, value, time) => {
    if (column === 'member_id') return to;
    if (column === 'id' || column === 'session_id') return newId(value, time);
    if (value === 'in_progress') return 'abandoned';
    return /^\d{4}-\d\d-\d\d(T.*Z)?$/.test(value) ? earlier(value, time) : value;
  };
  db.transaction(() => {
    for (const table of LOGS) {
      const rows = db.prepare(`SELECT * FROM ${table} WHERE member_id = ?`).all(from);
      // SQLite counts it by itself.
      const columns = Object.keys(rows[0]).filter((column) => column !== 'number');
      const places = columns.map(() => '?');
      const insert = db.prepare(`INSERT INTO ${table} (${columns}) VALUES (${places})`);
      for (let time = 0; time < times; time += 1) {
        for (const row of rows) insert.run(columns.map((column) => copyOf(column, row[column], time)));
      }
    }
    const joined = earlier(new Date().toISOString(), times);
    db.prepare('UPDATE members SET created_at = ? WHERE id = ?').run(joined, to);
  })();
  const workouts = db.prepare('SELECT count(*) FROM workout_sessions WHERE member_id = ?').pluck().get(to);
  db.close();
  return workouts;
};
