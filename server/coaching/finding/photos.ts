import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PROFESSIONALS } from '../../content/professionalList';
import type { Professional } from '../../content/professionals/professional';

const folder = join(__dirname, '../../content/professionals/portraits');

const readPhoto = ({ id }: Professional) => {
  const file = join(folder, `${id}.jpg`);
  if (!existsSync(file)) return [];
  const bytes = readFileSync(file);
  const version = createHash('sha256').update(bytes).digest('base64url').slice(0, 12);
  return [[id, { version, imageData: `data:image/jpeg;base64,${bytes.toString('base64')}` }] as const];
};

/** Some dozen kilobytes each. */
const photos = new Map(PROFESSIONALS.flatMap(readPhoto));

export const photoOf = ({ id }: Professional) => photos.get(id) ?? null;

/** Changes with the photo, so that each is fetched once. */
export const photoVersionOf = (professional: Professional) => photoOf(professional)?.version ?? null;
