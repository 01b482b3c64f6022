// Learns in a process of its own, since it takes much memory, of which a process hardly gives any back.
import { mkdirSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, extname, join } from 'node:path';
import { readExamples } from './examples';
import { learnFrom } from './learn';
import { toBytes } from './lists';

const file = process.argv[2]!;
const folder = dirname(file);
const fresh = `${file}.${process.pid}`;

mkdirSync(folder, { recursive: true });
writeFileSync(fresh, toBytes(learnFrom(readExamples())), { flush: true });
// Whole and at once: others may look for it, or write it, too.
renameSync(fresh, file);
for (const name of readdirSync(folder)) {
  if (name !== basename(file) && !extname(name)) rmSync(join(folder, name), { force: true });
}
