// The server restarts and the app reloads as you type; both answer at one address, the bundler's.
import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { installPackages, root } from './install.mjs';

await installPackages();

const serverPort = process.env.PORT ?? '4001';
const appPort = process.env.APP_PORT ?? '8081';
/** Without npx in between, which would outlive its own end. */
const start = ([program, ...args], env) =>
  spawn(process.execPath, [join(root, 'node_modules', program), ...args], {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
  });

const children = [
  start(['tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'server/main.ts'], {
    PORT: serverPort,
    PUBLIC_URL: process.env.PUBLIC_URL ?? `http://localhost:${appPort}`,
    DEVELOPMENT: '1',
  }),
  start(['expo/bin/cli', 'start', '--port', appPort, ...process.argv.slice(2)], {
    QUVERA_DEV_SERVER: `http://127.0.0.1:${serverPort}`,
    EXPO_NO_TELEMETRY: '1',
  }),
];

const stop = () => {
  for (const child of children) child.kill();
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
for (const child of children) child.on('exit', stop);
