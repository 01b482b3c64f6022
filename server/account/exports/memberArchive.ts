import type { DataExport } from '../../../src/api/account/dataExports';
import { BRAND_NAME } from '../../../src/lib/brand';
import { createPauses } from '../../frame/pauses';
import type { Member } from '../../store/accounts';
import type { Db } from '../../store/database';
import { memberTables } from '../../store/memberTables';
import { BYTE_ORDER_MARK, csvLine } from './csv';
import { canBePrinted, type PdfLine, pdf } from './pdf';
import { type ArchiveFile, zip } from './zip';

type Group = { key: string; label: string; entries: number; files: ArchiveFile[] };

/** A clip may also name its codecs. */
const MEDIA = /^data:\w+\/([\w.+-]+)(?:;[^,;]+)*;base64,/;

const asWords = (field: string) => {
  const words = field.replace(/_/g, ' ').replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);
  return words.charAt(0).toUpperCase() + words.slice(1);
};

/** A table as a file for spreadsheets. Pictures and clips become files of their own, named in their place. */
const groupOf = async (
  table: string,
  rows: Iterable<Record<string, unknown>>,
  pause: () => Promise<void>,
): Promise<Group> => {
  const name = table === 'members' ? 'profile' : table;
  const key = name.replaceAll('_', '-');
  const media: ArchiveFile[] = [];
  const cellOf = (value: unknown) => {
    const [prefix, kind] = (typeof value === 'string' && MEDIA.exec(value)) || [];
    if (prefix === undefined) return value as string | number | boolean | object | null;
    const file = `${key}/${media.length + 1}.${kind}`;
    media.push({ name: file, data: Buffer.from(String(value).slice(prefix.length), 'base64') });
    return file;
  };
  const lines: Buffer[] = [];
  for (const row of rows) {
    if (!lines.length) lines.push(Buffer.from(BYTE_ORDER_MARK + csvLine(Object.keys(row).map(asWords))));
    lines.push(Buffer.from(csvLine(Object.values(row).map(cellOf))));
    await pause();
  }
  return {
    key,
    label: asWords(name),
    entries: Math.max(0, lines.length - 1),
    files: [{ name: `${key}.csv`, data: Buffer.concat(lines) }, ...media],
  };
};

const summaryOf = ({ fullName, email, createdAt }: Member, date: string, groups: Group[]) => {
  const day = (at: string) =>
    new Date(at).toLocaleDateString('en-GB', { dateStyle: 'long', timeZone: 'UTC' });
  const printed = (text: string) =>
    canBePrinted(text) ? text : 'see profile.csv, which holds it in its own script';
  const lines: PdfLine[] = [
    { text: `Your data at ${BRAND_NAME}`, size: 22 },
    { text: `Prepared on ${day(date)}` },
    { text: '' },
    { text: `Name: ${printed(fullName)}` },
    { text: `E-mail: ${printed(email)}` },
    { text: `Member since ${day(createdAt)}` },
    { text: '' },
    { text: 'In this archive', size: 15 },
    ...groups.map(({ key, label, entries }) => ({
      text: `${label}: ${entries} ${entries === 1 ? 'entry' : 'entries'} in ${key}.csv`,
    })),
    { text: '' },
    { text: 'Spreadsheet programs open the CSV files. Times in them are in UTC.' },
  ];
  return pdf(lines);
};

/** Everything that is kept about a member, but for passwords and keys. `date` is the member's own. */
export const memberArchive = async (db: Db, member: Member, now: Date, date: string) => {
  const pause = createPauses();
  const groups: Group[] = [];
  for (const { name, isSecret, rowsOf } of memberTables(db.sql)) {
    // The record of the copy before this one would only confuse.
    if (isSecret || name === 'data_exports') continue;
    const group = await groupOf(name, rowsOf(member.id), pause);
    if (group.entries) groups.push(group);
  }
  const summary = { name: 'summary.pdf', data: summaryOf(member, date, groups) };
  const contents: DataExport['groups'] = [
    { key: 'summary', label: 'Summary', size: summary.data.length },
    ...groups.map(({ key, label, files }) => ({
      key,
      label,
      size: files.reduce((sum, { data }) => sum + data.length, 0),
    })),
  ];
  return { archive: await zip([summary, ...groups.flatMap(({ files }) => files)], now), groups: contents };
};
