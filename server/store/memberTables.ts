import type { Sql } from './sql';

type Column = { name: string; type: string };
type ForeignKey = { from: string; table: string };

/**
 * Every table whose rows belong to a member, found in the schema itself, so that nobody has to remember a new
 * one when a member's data are copied or compared.
 */
export const memberTables = ({ all, first, database }: Sql) =>
  all<{ name: string }>("SELECT name FROM sqlite_schema WHERE type = 'table' ORDER BY rowid")().flatMap(
    ({ name }) => {
      const keys = database.pragma(`foreign_key_list(${name})`) as ForeignKey[];
      const links = keys.filter(({ table }) => table === 'members').map(({ from }) => from);
      const owner = name === 'members' ? 'id' : links.find((column) => column === 'member_id');
      if (!owner) return [];
      const columns = database.pragma(`table_info(${name})`) as Column[];
      // Worked out from other tables, which say the same.
      if (columns.some(({ type }) => type.startsWith('DERIVED'))) return [];
      const own = columns.map((column) => column.name).filter((column) => !links.includes(column));
      const media = columns.filter(({ type }) => type.startsWith('MEDIA')).map((column) => column.name);
      const placesOf = all<{ place: number }>(
        `SELECT rowid AS place FROM ${name} WHERE ${owner} = ? ORDER BY rowid`,
      );
      const rowAt = (selected: string[]) =>
        first<Record<string, unknown>>(
          `SELECT ${selected.join(', ')} FROM ${name} WHERE rowid = ? AND ${owner} = ?`,
        );
      return {
        name,
        /** The column that says whose row it is. */
        owner,
        /** What only the server may know. */
        isSecret: columns.some(({ type }) => type.startsWith('SECRET')),
        columns: own,
        /** The columns that only the vault can open, for a member who asks for their data. */
        sealed: columns.filter(({ type }) => type.startsWith('SEALED')).map((column) => column.name),
        /** To read a member's rows one by one: all at once they may not fit into the memory. */
        placesOf: (memberId: string) => placesOf(memberId).map(({ place }) => place),
        /** Without the pictures and clips, in whose place stands nothing. */
        rowAt: rowAt(own.map((column) => (media.includes(column) ? `NULL AS ${column}` : column))),
        mediaAt: media.length ? rowAt(media) : () => undefined,
      };
    },
  );
