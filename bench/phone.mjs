import { execFileSync, spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from '../scripts/install.mjs';

const ROUNDS = 31;
const SIGNED_OUT = { secure: {}, stored: {}, answers: {} };
const NATIVE_SIDE = ['engine.js', 'time.js', 'nativeSide.js', 'screen.js'];
const OPEN = "RN$AppRegistry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true });";
/** As React Native starts it. */
const OPTIONS = ['-Xmicrotask-queue', '-gc-alloc-young=0', '-gc-revert-to-yg-at-tti=1', '-b'];
const BUILD = {
  QUVERA_OLD_ENGINE: '1',
  QUVERA_API_URL: 'https://api.quvera.example/api',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
};

/** The phone's kind of engine for this machine, or nothing where it can't be had. */
const fetchEngine = async (work) => {
  const folder = join(work, 'engine');
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, 'package.json'), '{"private":true}');
  const system = { darwin: 'osx-bin', win32: 'win64-bin' }[process.platform] ?? 'linux64-bin';
  const program = (name) => join(folder, 'node_modules/hermes-engine-cli', system, name);
  try {
    const args = ['install', '--no-save', '--no-audit', '--no-fund', 'hermes-engine-cli@0.12.0'];
    await run('npm', args, { label: "Fetching the phone's engine", quiet: true, cwd: folder });
    execFileSync(program('hermes'), ['-version']);
    return { compiler: program('hermesc'), engine: program('hermes') };
  } catch {
    return undefined;
  }
};

const bundle = async (cwd, folder) => {
  const args = ['expo', 'export', '--platform', 'android', '--no-bytecode', '--output-dir', folder];
  await run('npx', args, { label: 'Bundling for Android', quiet: true, cwd, env: BUILD });
  const scripts = join(folder, '_expo/static/js/android');
  const [script] = readdirSync(scripts).filter((name) => name.endsWith('.js'));
  return readFileSync(join(scripts, script), 'utf8');
};

/** React Native asks its native side for these; its script names their usual values. */
const flagsOf = (script) => {
  const found = script.matchAll(/createNativeFlagGetter\)?\(['"](\w+)['"], *(true|false|!0|!1|[\d.]+)/g);
  return Object.fromEntries(
    [...found].map(([, flag, value]) => [flag, JSON.parse({ '!0': 'true', '!1': 'false' }[value] ?? value)]),
  );
};

const average = (values) => values.reduce((sum, value) => sum + value, 0) / values.length;
/** Of a busy machine the fastest quarter tells most. */
const fastest = (times) => average(times.toSorted((a, b) => a - b).slice(0, times.length / 4));

/**
 * How long the Android script works, in the phone's kind of engine, until the welcome page and the next workout of each
 * phone stand, beside an empty Expo app. What Android itself does until then is left out of both.
 */
export const timeInPhoneEngine = async ({ phones, work }) => {
  const programs = await fetchEngine(work);
  if (!programs) {
    console.log("The phone's engine can't be had here: its times are left out.");
    return;
  }
  const config = JSON.parse(
    await run('npx', ['expo', 'config', '--type', 'public', '--json'], { quiet: true, env: BUILD }),
  );
  const emptyApp = await bundle(join(root, 'bench/empty'), join(work, 'empty-android'));
  const app = await bundle(root, join(work, 'android'));

  const compile = (what, script, { saved = SIGNED_OUT, workout = '' } = {}) => {
    const file = join(work, `${what}.hbc`);
    const phone = { flags: flagsOf(script), saved, config: script === app ? config : {}, wanted: workout };
    const nativeSide = NATIVE_SIDE.map((name) => readFileSync(join(root, 'bench/phone', name), 'utf8'));
    const source = [`globalThis.phone = ${JSON.stringify(phone)};`, ...nativeSide, script, OPEN].join('\n');
    writeFileSync(`${file}.js`, source);
    execFileSync(programs.compiler, ['-O', '-emit-binary', '-w', '-out', file, `${file}.js`]);
    return { what, file, times: [] };
  };
  const empty = compile('empty app', emptyApp);
  const ours = [
    compile('welcome page', app),
    ...phones.map((phone) => compile(`next workout after ${phone.count} others`, app, phone)),
  ];
  // Taken in turns, so that a busy moment of the machine meets all.
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const { what, file, times } of [empty, ...ours]) {
      const { stdout } = spawnSync(programs.engine, [...OPTIONS, file], {
        encoding: 'utf8',
        timeout: 30_000,
      });
      const found = /^STANDS AFTER (\S+)/m.exec(stdout);
      if (!found) throw new Error(`In the phone's engine there is no ${what}: ${stdout.slice(0, 2000)}`);
      times.push(Number(found[1]));
    }
  }
  const base = fastest(empty.times);
  for (const { what, times } of ours) {
    const time = fastest(times);
    console.log(
      `phone's engine, ${what}: ${(time / base).toFixed(1)} times the empty app (${time.toFixed(1)} ms to ${base.toFixed(1)} ms)`,
    );
  }
};
