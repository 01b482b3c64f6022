type Value = string | number | boolean | object | null;

/** Spreadsheets run such a text instead of showing it. A phone number with its plus isn't one. */
const FORMULA = /^[=@\t\r]|^[+-].*[^\d\s().+-]/s;

const cell = (value: Value) => {
  if (value === null) return '';
  if (typeof value === 'boolean') return value ? 'yes' : 'no';
  if (typeof value !== 'string') return quoted(JSON.stringify(value));
  return quoted(FORMULA.test(value) ? `'${value}` : value);
};

const quoted = (text: string) => (/[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text);

export const csv = (rows: Value[][]) =>
  // Without the mark at its start, spreadsheets take Indian scripts for something else.
  `\uFEFF${rows.map((row) => `${row.map(cell).join(',')}\r\n`).join('')}`;
