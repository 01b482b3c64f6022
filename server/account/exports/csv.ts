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

/** Without it at the start of a file, spreadsheets take Indian scripts for something else. */
export const BYTE_ORDER_MARK = '\uFEFF';

export const csvLine = (row: Value[]) => `${row.map(cell).join(',')}\r\n`;
