import { spawnSync } from 'node:child_process';
import { installSystemPackages } from './installSystemPackages.mjs';

const INDIAN_LANGUAGES = ['hi', 'ta', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa'];

const withoutLetters = () =>
  INDIAN_LANGUAGES.filter((code) => !spawnSync('fc-list', [`:lang=${code}`], { encoding: 'utf8' }).stdout);

/** Gets fonts with Indian letters, in whose place pictures show boxes. Other systems than Linux bring them. */
export const ensureLetters = async () => {
  if (process.platform !== 'linux' || withoutLetters().length === 0) return;
  console.log('No fonts for all of the Indian languages found: getting them …');
  await installSystemPackages('fontconfig', 'fonts-noto-core').catch(() => undefined);
  const missing = withoutLetters();
  if (missing.length === 0) return;
  console.log(
    `There are no fonts for ${missing.join(', ')}: pictures will show boxes instead of letters. Noto Sans has them all.`,
  );
};
