// Plain JavaScript without packages: this runs before there is a node_modules folder.
import { spawn, spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const readJson = (path) => {
  try {
    return JSON.parse(readFileSync(join(root, path), 'utf8'));
  } catch {
    return null;
  }
};

/** Runs a program and says how long it has been at it, so that a long step never looks stuck. */
export const run = (command, args, { label, quiet = false, env = {}, cwd = root, onStart } = {}) =>
  new Promise((resolve, reject) => {
    const started = Date.now();
    const seconds = () => Math.round((Date.now() - started) / 1000);
    if (label) console.log(`${label} …`);
    const ticker = label && setInterval(() => console.log(`  … ${seconds()} s`), 15_000);
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
      shell: process.platform === 'win32',
    });
    onStart?.(child);
    let output = '';
    child.stdout?.on('data', (chunk) => {
      output += chunk;
    });
    child.stderr?.on('data', (chunk) => {
      output += chunk;
    });
    const finish = (failure) => {
      clearInterval(ticker);
      if (!failure) {
        if (label) console.log(`  done in ${seconds()} s`);
        return resolve(output);
      }
      if (output) process.stderr.write(output);
      reject(failure);
    };
    child.on('error', finish);
    child.on('close', (code) =>
      finish(code === 0 ? null : new Error(`${[command, ...args].join(' ')} ended with ${code}`)),
    );
  });

const refuseOldNode = () => {
  const [major, minor, patch] = process.versions.node.split('.').map(Number);
  const atLeast = (m, p = 0) => minor > m || (minor === m && patch >= p);
  const fits =
    major === 20 ? atLeast(19, 4) : major === 22 ? atLeast(13) : major === 24 ? atLeast(3) : major > 24;
  if (fits) return;
  console.error(
    `Quvera needs Node.js 24.3 or later, a version 22 from 22.13 on, or a version 20 from 20.19.4 on; this is ${process.versions.node}.`,
  );
  process.exit(1);
};

/** npm writes it last. */
const INSTALLED = 'node_modules/.package-lock.json';

/** What npm last put into node_modules, held against the lock file: no stamp that could go stale. */
const isInstalled = () => {
  const wanted = readJson('package-lock.json')?.packages ?? {};
  const present = readJson(INSTALLED)?.packages;
  if (!present) return false;
  return Object.entries(wanted).every(
    ([path, { version, optional, peer }]) =>
      path === '' || (present[path] ? present[path].version === version : optional || peer),
  );
};

/**
 * Its package is compiled for one line of Node.js, and another may have come since. A process of its own tries it: whoever has failed
 * to load it can't load the new one either.
 */
const opensDatabase = () =>
  spawnSync(process.execPath, ['--eval', "new (require('better-sqlite3'))(':memory:')"], { cwd: root })
    .status === 0;

const STOPS = ['SIGINT', 'SIGTERM', 'SIGHUP'];

/** By itself npm goes on for a while after Ctrl+C and then takes away packages, also those of the next start. */
const endWithThisProcess = (child) => {
  let isStopped = false;
  const stop = () => {
    isStopped = true;
    if (process.platform === 'win32') spawnSync('taskkill', ['/pid', child.pid, '/t', '/f']);
    else child.kill('SIGKILL');
  };
  for (const signal of STOPS) process.on(signal, stop);
  child.on('exit', () => {
    if (isStopped) process.exit(130);
    for (const signal of STOPS) process.off(signal, stop);
  });
};

export const installPackages = async () => {
  refuseOldNode();
  if (isInstalled() && opensDatabase()) return;
  // Or what a stopped installation leaves could count as whole.
  rmSync(join(root, INSTALLED), { force: true });
  await run('npm', ['ci', '--no-audit', '--no-fund'], {
    label: 'Installing packages (about two minutes the first time)',
    quiet: true,
    onStart: endWithThisProcess,
  });
};
