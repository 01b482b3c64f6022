import type { DataExport } from '../../../src/api/account/dataExports';
import { BRAND_NAME } from '../../../src/lib/brand';
import { capitalized } from '../../../src/lib/capitalized';
import { createEventLoopYield } from '../../frame/eventLoopYield';
import type { Services } from '../../frame/services';
import type { Member } from '../../store/accounts';
import { memberTables } from '../../store/memberTables';
import { BYTE_ORDER_MARK, csvLine } from './csv';
import { canBePrinted, type PdfLine, pdf } from './pdf';
import { createZip, type Zip } from './zip';

type Group = { key: string; label: string; entries: number; size: number };
type Table = ReturnType<typeof memberTables>[number];

/** A clip may also name its codecs. */
const MEDIA = /^data:\w+\/([\w.+-]+)(?:;[^,;]+)*;base64,/;

/** So much of a table is put together before it is packed: line by line it would take several times as long. */
const PIECE_LENGTH = 100_000;

const asWords = (field: string) => {
  const words = field.replace(/_/g, ' ').replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);
  return capitalized(words);
};

/** A table as a file for spreadsheets. Pictures and clips become files of their own, named in their place. */
const addTable = async (
  archive: Zip,
  table: Table,
  memberId: string,
  vault: Services['vault'],
): Promise<Group> => {
  const name = table.name === 'members' ? 'profile' : table.name;
  const key = name.replaceAll('_', '-');
  const places = table.placesOf(memberId);
  const group = { key, label: asWords(name), entries: 0, size: 0 };
  if (!places.length) return group;

  const files = new Map<number, Record<string, string>>();
  let number = 0;
  for (const place of places) {
    for (const [field, value] of Object.entries(table.mediaAt(place, memberId) ?? {})) {
      const [prefix, kind] = MEDIA.exec(String(value)) ?? [];
      if (prefix === undefined) continue;
      number += 1;
      const file = `${key}/${number}.${kind}`;
      const bytes = Buffer.from(String(value).slice(prefix.length), 'base64');
      group.size += await archive.add(file, [bytes], 0);
      files.set(place, { ...files.get(place), [field]: file });
    }
  }

  // What was sealed may end in blanks, which hide its length.
  const inClearWords = (value: unknown, place: number) =>
    table.sealed.includes(table.columns[place]!) ? vault.open(String(value)).trimEnd() : value;

  const yieldToOthers = createEventLoopYield();
  const lines = async function* () {
    let text = BYTE_ORDER_MARK + csvLine(table.columns.map(asWords));
    for (const place of places) {
      const row = table.rowAt(place, memberId);
      if (!row) continue;
      const values = Object.values({ ...row, ...files.get(place) }).map(inClearWords);
      text += csvLine(values as Parameters<typeof csvLine>[0]);
      group.entries += 1;
      if (text.length > PIECE_LENGTH) {
        yield Buffer.from(text);
        text = '';
      }
      await yieldToOthers();
    }
    yield Buffer.from(text);
  };
  group.size += await archive.add(`${key}.csv`, lines());
  return group;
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
    { text: `Email: ${printed(email)}` },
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
export const writeMemberArchive = async (
  { db, vault }: Pick<Services, 'db' | 'vault'>,
  member: Member,
  now: Date,
  date: string,
  write: (bytes: Buffer) => Promise<void>,
): Promise<DataExport['groups']> => {
  const archive = createZip(write, now);
  const groups: Group[] = [];
  for (const table of memberTables(db.sql)) {
    // The record of the copy before this one would only confuse.
    if (table.isSecret || table.name === 'data_exports') continue;
    const group = await addTable(archive, table, member.id, vault);
    if (group.entries) groups.push(group);
  }
  const size = await archive.add('summary.pdf', [summaryOf(member, date, groups)]);
  await archive.end();
  return [
    { key: 'summary', label: 'Summary', size },
    ...groups.map(({ key, label, size }) => ({ key, label, size })),
  ];
};
