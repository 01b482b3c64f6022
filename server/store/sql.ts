import Database from 'better-sqlite3';

type Value = string | number | boolean | object | null;

const toColumn = (field: string) => field.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
const toField = (column: string) =>
  column.replace(/_([a-z0-9])/g, (_, letter: string) => letter.toUpperCase());

const encode = (value: Value) => {
  if (typeof value === 'boolean') return Number(value);
  if (typeof value !== 'object' || value === null || value instanceof Uint8Array) return value;
  return JSON.stringify(value);
};

const decoders: Record<string, (value: unknown) => unknown> = {
  BOOLEAN: Boolean,
  JSON: (value) => JSON.parse(String(value)),
};

/** Rows of a table that names a member are only ever reached together with that member. */
type Where<Row> = Row extends { memberId: string } ? Pick<Row, 'memberId'> & Partial<Row> : Partial<Row>;

type Nullable<Row> = { [Field in keyof Row]: null extends Row[Field] ? Field : never }[keyof Row];
/** What may be empty can be left out of a new row. */
type NewRow<Row> = Omit<Row, Nullable<Row>> & Partial<Pick<Row, Nullable<Row>>>;

/**
 * Statements are prepared once and give records as the app knows them: `logged_at` arrives as `loggedAt`,
 * and columns declared BOOLEAN or JSON as what they hold.
 */
export const openSql = (path: string) => {
  const database = new Database(path);
  database.pragma('journal_mode = WAL');
  database.pragma('foreign_keys = ON');
  // A confirmed set survives a power cut, for a third of a millisecond each.
  database.pragma('synchronous = FULL');
  // What a member deletes is overwritten, not merely unlisted.
  database.pragma('secure_delete = ON');

  const prepare = (text: string) => {
    const statement = database.prepare<unknown[], unknown[]>(text);
    const columns = (statement.reader ? statement.raw().columns() : []).map(({ name, type }) => ({
      field: toField(name),
      decode: decoders[type ?? ''],
    }));
    // A loop, since some answers have thousands of rows.
    const toRow = (values: unknown[]) => {
      const row: Record<string, unknown> = {};
      for (const [index, { field, decode }] of columns.entries()) {
        const value = values[index];
        row[field] = decode && value !== null ? decode(value) : value;
      }
      return row;
    };
    return { statement, toRow };
  };
  const prepared = new Map<string, ReturnType<typeof prepare>>();
  const statementFor = (text: string) => {
    const known = prepared.get(text) ?? prepare(text);
    prepared.set(text, known);
    return known;
  };

  const all = <Row>(text: string) => {
    const { statement, toRow } = statementFor(text);
    return (...values: Value[]) => statement.all(...values.map(encode)).map(toRow) as Row[];
  };
  const first = <Row>(text: string) => {
    const { statement, toRow } = statementFor(text);
    return (...values: Value[]) => {
      const found = statement.get(...values.map(encode));
      return found && (toRow(found) as Row);
    };
  };
  /** Gives the number of rows that changed. */
  const run = (text: string) => {
    const { statement } = statementFor(text);
    return (...values: Value[]) => statement.run(...values.map(encode)).changes;
  };

  const table = <Row extends object>(name: string) => {
    const columnsOfTable = database.pragma(`table_info(${name})`) as { name: string }[];
    const known = new Set(columnsOfTable.map((column) => column.name));
    const columnFor = (field: string) => {
      const column = toColumn(field);
      if (!known.has(column)) throw new Error(`${name} has no column ${column}`);
      return column;
    };
    const given = (record: object) =>
      Object.entries(record).filter((entry): entry is [string, Value] => entry[1] !== undefined);
    const matching = (where: Where<Row>) => {
      const entries = Object.entries(where) as [string, Value | undefined][];
      // A forgotten value must not widen the condition to every row.
      if (!entries.length || entries.some(([, value]) => value === undefined)) {
        throw new Error(`Which rows of ${name}?`);
      }
      return {
        condition: entries.map(([field]) => `${columnFor(field)} IS ?`).join(' AND '),
        values: entries.map(([, value]) => value as Value),
      };
    };
    /** Also a change of nothing waits for whoever else writes. Reading does it that marks as read what is so already. */
    const hasNone = (condition: string, values: Value[]) =>
      !database.inTransaction && !first(`SELECT 1 FROM ${name} WHERE ${condition}`)(...values);
    return {
      insert: (row: NewRow<Row>) => {
        const entries = given(row);
        const columns = entries.map(([field]) => columnFor(field)).join(', ');
        const places = entries.map(() => '?').join(', ');
        run(`INSERT INTO ${name} (${columns}) VALUES (${places})`)(...entries.map(([, value]) => value));
      },
      find: (where: Where<Row>) => {
        const { condition, values } = matching(where);
        return first<Row>(`SELECT * FROM ${name} WHERE ${condition}`)(...values);
      },
      list: (where: Where<Row>) => {
        const { condition, values } = matching(where);
        return all<Row>(`SELECT * FROM ${name} WHERE ${condition} ORDER BY rowid`)(...values);
      },
      /** Fields that are left out or undefined stay as they are; null clears. */
      update: (where: Where<Row>, changes: Partial<Row>) => {
        const entries = given(changes);
        if (!entries.length) return;
        const { condition, values } = matching(where);
        if (hasNone(condition, values)) return;
        const assignments = entries.map(([field]) => `${columnFor(field)} = ?`).join(', ');
        run(`UPDATE ${name} SET ${assignments} WHERE ${condition}`)(
          ...entries.map(([, value]) => value),
          ...values,
        );
      },
      /** Gives the number of rows that are gone. */
      remove: (where: Where<Row>) => {
        const { condition, values } = matching(where);
        if (hasNone(condition, values)) return 0;
        return run(`DELETE FROM ${name} WHERE ${condition}`)(...values);
      },
    };
  };

  return {
    all,
    first,
    run,
    table,
    /** All of it or none of it. The work must not wait for anything: other requests would join in. */
    transaction: <Result>(work: () => Result) => database.transaction(work).immediate(),
    database,
  };
};

export type Sql = ReturnType<typeof openSql>;
