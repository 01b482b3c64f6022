import { run } from './install.mjs';

/** With Debian's tools, by whoever may use them; fails for everybody else. */
export const installSystemPackages = async (...names) => {
  if (process.getuid?.() !== 0) throw new Error('Only root can install packages');
  await run('apt-get', ['update'], { quiet: true });
  await run('apt-get', ['install', '-y', '--no-install-recommends', ...names], { quiet: true });
};
