import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Sql } from './sql';

type Row = { id: string };

/**
 * Fills the shared tables from files named after them, each a list of records with an `id`. A changed file is
 * read again at the next start; what it no longer lists stays, since members' records may refer to it.
 */
export const fillContent = ({ database, table, transaction }: Sql, folder: string) => {
  const versions = table<{ name: string; hash: string }>('content_versions');
  const files = readdirSync(folder).filter((file) => file.endsWith('.json'));
  transaction(() => {
    // The files may refer to each other in any order.
    database.pragma('defer_foreign_keys = ON');
    for (const file of files) {
      const name = basename(file, '.json');
      const text = readFileSync(join(folder, file), 'utf8');
      const hash = createHash('sha256').update(text).digest('base64url');
      if (versions.find({ name })?.hash === hash) continue;
      const rows = table<Row>(name);
      for (const row of JSON.parse(text) as Row[]) {
        if (rows.find({ id: row.id })) rows.update({ id: row.id }, row);
        else rows.insert(row);
      }
      versions.remove({ name });
      versions.insert({ name, hash });
    }
  });
};
