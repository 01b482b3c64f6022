// The server restarts and the app reloads as you type; both answer at one address, the bundler's.
import { spawn } from 'node:child_process';
import { installPackages, root } from './install.mjs';

await installPackages();

const serverPort = process.env.PORT ?? '4001';
const appPort = process.env.APP_PORT ?? '8081';
const start = (args, env) =>
  spawn('npx', args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, ...env },
    shell: process.platform === 'win32',
  });

const children = [
  start(['tsx', 'watch', '--clear-screen=false', 'server/main.ts'], {
    PORT: serverPort,
    PUBLIC_URL: process.env.PUBLIC_URL ?? `http://localhost:${appPort}`,
    DEVELOPMENT: '1',
  }),
  start(['expo', 'start', '--port', appPort, ...process.argv.slice(2)], {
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
