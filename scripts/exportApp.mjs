import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import { root, run } from './install.mjs';

const SOURCES = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.js',
  'metro.config.js',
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

/** Runs Expo's export into `folder`, unless what is there was made from the same sources and settings. */
const exportInto = async (folder, { env, args, label, finish }) => {
  const target = join(root, folder);
  const stamp = join(target, '.built-from');
  const wanted = fingerprint(env);
  if (readStamp(stamp) === wanted) return target;

  // A build that is broken off must not leave half an app behind.
  const fresh = `${target}.new`;
  rmSync(fresh, { recursive: true, force: true });
  await run('npx', ['expo', 'export', '--output-dir', fresh, ...args], {
    label,
    quiet: true,
    env: { ...env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  finish?.(fresh);
  writeFileSync(join(fresh, '.built-from'), wanted);
  rmSync(target, { recursive: true, force: true });
  renameSync(fresh, target);
  return target;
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
