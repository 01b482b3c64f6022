import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import { root, run } from './install.mjs';

const LOCKS = join(root, 'node_modules/.cache/builds');

const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'scripts/noteEvaluation.js',
  'scripts/textsOnDemand.js',
  'package-lock.json',
];

const filesBelow = (path) =>
  statSync(path).isDirectory()
    ? readdirSync(path)
        .sort()
        .flatMap((name) => filesBelow(join(path, name)))
    : [path];

/** Changes when a source is written, added or deleted, and when a build setting differs. */
const fingerprint = (env) => {
  const hash = createHash('sha256');
  for (const source of SOURCES.map((name) => join(root, name)).filter(existsSync)) {
    for (const file of filesBelow(source)) {
      const { size, mtimeMs } = statSync(file);
      hash.update(`${file.slice(root.length)} ${size} ${mtimeMs}\n`);
    }
  }
  const settings = Object.entries({ ...process.env, ...env }).filter(([name]) => name.startsWith('QUVERA_'));
  return hash.update(JSON.stringify(settings.sort())).digest('hex');
};

/** Packed once, and not for everybody who opens the app. */
const packTexts = (folder) => {
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
  for (const file of filesBelow(folder).filter((name) => /\.(js|css|html|json)$/.test(name))) {
    const content = readFileSync(file);
    writeFileSync(`${file}.br`, brotliCompressSync(content, { params }));
    writeFileSync(`${file}.gz`, gzipSync(content));
  }
};

const readStamp = (path) => {
  try {
    return readFileSync(path, 'utf8');
  } catch {
    return '';
  }
};

/** A database's lock ends with whoever holds it, however they end. */
const openLock = (folder) => {
  // Read only now: when this file is, the package may not be installed yet.
  const Database = createRequire(import.meta.url)('better-sqlite3');
  mkdirSync(LOCKS, { recursive: true });
  return new Database(join(LOCKS, folder), { timeout: 0 });
};

const isTaken = (lock) => {
  try {
    lock.exec('BEGIN EXCLUSIVE');
    return false;
  } catch (failure) {
    if (failure.code !== 'SQLITE_BUSY') throw failure;
    return true;
  }
};

/** Of a build whose process was killed the exporting may go on, so that no other may use its folder. */
const removeLeftovers = (folder) => {
  const left = readdirSync(root).filter((name) => name.startsWith(`${folder}.`) && name.endsWith('.new'));
  for (const name of left) rmSync(join(root, name), { recursive: true, force: true, maxRetries: 5 });
};

/**
 * Runs Expo's export into `folder`, unless what is there was made from the same sources and settings. Where another process is at
 * it, that one's is waited for; else the export has begun when this returns.
 */
const exportInto = async (folder, { env, args, label, finish }) => {
  const target = join(root, folder);
  const stamp = join(target, '.built-from');
  // First without the lock: whoever only starts a release may not be allowed to write beside it.
  if (readStamp(stamp) === fingerprint(env)) return target;
  const lock = openLock(folder);
  try {
    if (isTaken(lock)) {
      console.log(`${label}: another process is at it …`);
      do await setTimeout(200);
      while (isTaken(lock));
    }
    const wanted = fingerprint(env);
    if (readStamp(stamp) === wanted) return target;

    // A build that is broken off must not leave half an app behind.
    removeLeftovers(folder);
    const name = `${folder}.${process.pid}.new`;
    const fresh = join(root, name);
    // By its name: through the shell that Windows needs, a path with a blank would arrive as two.
    await run('npx', ['expo', 'export', '--output-dir', name, ...args], {
      label,
      quiet: true,
      env: { ...env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    });
    finish?.(fresh);
    writeFileSync(join(fresh, '.built-from'), wanted);
    rmSync(target, { recursive: true, force: true });
    renameSync(fresh, target);
    return target;
  } finally {
    lock.close();
  }
};

/** The app for browsers. */
export const exportApp = ({ folder = 'dist', testTools = false, label = 'Building the app' } = {}) =>
  exportInto(folder, {
    label,
    env: { QUVERA_TEST_TOOLS: testTools ? '1' : '' },
    args: ['--platform', 'web'],
    finish: packTexts,
  });

/** The script of the Android app, as it is before it is compiled for the phone's engine. Its map lies beside it. */
export const exportPhoneScript = async () => {
  const folder = await exportInto('dist-android', {
    label: 'Bundling the Android app',
    env: { QUVERA_API_URL: 'https://api.quvera.example/api' },
    args: ['--platform', 'android', '--no-bytecode', '--no-minify', '--source-maps'],
  });
  const scripts = join(folder, '_expo/static/js/android');
  return join(
    scripts,
    readdirSync(scripts).find((name) => name.endsWith('.js')),
  );
};
