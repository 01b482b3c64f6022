import { readdirSync } from 'node:fs';
import { sep } from 'node:path';

/** By their paths below the folder. What they hold is named after them, so that these have a "/" on Windows, too. */
export const textFilesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.txt'))
    .map((file) => file.replaceAll(sep, '/'))
    .sort();
