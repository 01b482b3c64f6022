import { execFileSync, spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from '../scripts/install.mjs';

const SIGNED_OUT = { secure: {}, stored: {}, answers: {} };
const PHONE = [
  'bench/phone/engine.js',
  'phone/time.js',
  'phone/nativeSide.js',
  'phone/screen.js',
  'bench/phone/goOn.js',
];
/** What each writes about a program that it runs, and where it has the number of instructions. */
const COUNTERS = [
  { run: ['perf', 'stat', '-x,', '-e', 'instructions:u'], found: /^(\d+),.*instructions/m },
  {
    run: ['valgrind', '--tool=cachegrind', '--cache-sim=no', '--cachegrind-out-file=/dev/null'],
    found: /I +refs: +([\d,]+)/,
  },
];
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

/**
 * How many instructions a program takes until it prints that the text stands, or to its end. They hardly differ from run to
 * run, however busy the machine is.
 */
const countWith = (counter, program, args) =>
  new Promise((resolve) => {
    const [command, ...options] = counter.run;
    const counting = spawn(command, [...options, program, ...args]);
    let [stdout, stderr] = ['', ''];
    counting.stdout.on('data', (chunk) => {
      stdout += chunk;
      if (/^STANDS/m.test(stdout)) counting.kill('SIGINT');
    });
    counting.stderr.on('data', (chunk) => {
      stderr += chunk;
    });
    counting.on('error', () => resolve({}));
    counting.on('close', () =>
      resolve({ stdout, count: Number(counter.found.exec(stderr)?.[1].replaceAll(',', '')) }),
    );
  });

const findCounter = async () => {
  for (const counter of COUNTERS) if ((await countWith(counter, 'true', [])).count) return counter;
};

/**
 * How much the Android script works, in the phone's kind of engine, until the welcome page and the next workout of each
 * phone stand, beside an empty Expo app. What Android itself does until then is left out of both.
 */
export const countInPhoneEngine = async ({ phones, work }) => {
  const counter = await findCounter();
  if (!counter) {
    console.log("Neither perf nor valgrind counts instructions here: the phone's engine is left out.");
    return;
  }
  const programs = await fetchEngine(work);
  if (!programs) {
    console.log("The phone's engine can't be had here, and is left out.");
    return;
  }
  const config = JSON.parse(
    await run('npx', ['expo', 'config', '--type', 'public', '--json'], { quiet: true, env: BUILD }),
  );
  const emptyApp = await bundle(join(root, 'bench/empty'), join(work, 'empty-android'));
  const app = await bundle(root, join(work, 'android'));

  const countUntil = async (what, script, { saved = SIGNED_OUT, workout = '' } = {}) => {
    const file = join(work, `${what}.hbc`);
    const given = {
      seed: 1,
      saved,
      config: script === app ? config : {},
      wanted: workout,
      screen: { width: 390, height: 844, letters: 1 },
    };
    const phone = PHONE.map((name) => readFileSync(join(root, name), 'utf8'));
    const before = [`globalThis.phone = ${JSON.stringify(given)};`, ...phone];
    const count = (lines) => {
      writeFileSync(`${file}.js`, lines.join('\n'));
      execFileSync(programs.compiler, ['-O', '-emit-binary', '-w', '-out', file, `${file}.js`]);
      return countWith(counter, programs.engine, [...OPTIONS, file]);
    };
    const { stdout, count: all } = await count([...before, script, OPEN]);
    if (!/^STANDS/m.test(stdout)) {
      throw new Error(`In the phone's engine there is no ${what}: ${stdout.slice(0, 2000)}`);
    }
    // What stands in for Android isn't the app's work.
    return all - (await count([...before, 'phone.end();'])).count;
  };
  const base = await countUntil('empty app', emptyApp);
  const print = (what, count) =>
    console.log(
      `phone's engine, ${what}: ${(count / base).toFixed(1)} times the empty app (${Math.round(count / 1e6)} to ${Math.round(base / 1e6)} million instructions)`,
    );
  print('welcome page', await countUntil('welcome page', app));
  for (const phone of phones) {
    const what = `next workout after ${phone.count} others`;
    print(what, await countUntil(what, app, phone));
  }
};
