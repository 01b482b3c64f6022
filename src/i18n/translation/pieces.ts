import type { Texts } from '../catalogueFaults';

/** Notes by a text's key, or by that of a node for all texts under it. */
export type Notes = Record<string, string>;

const nodeOf = (key: string) => key.slice(0, Math.max(0, key.lastIndexOf('.')));
const nameOf = (key: string) => key.slice(key.lastIndexOf('.') + 1);

/** Texts as a translator writes them: a line `## node`, then `name: text` for each, a line break written as \n. */
export const readPiece = (written: string): Texts => {
  const texts: Texts = new Map();
  let node = '';
  for (const line of written.split('\n')) {
    const heading = /^## *(\S*)/.exec(line);
    const text = /^(\w+): ?(.*)$/.exec(line);
    if (heading) node = heading[1] ?? '';
    else if (text)
      texts.set(node ? `${node}.${text[1]}` : `${text[1]}`, (text[2] ?? '').replaceAll('\\n', '\n'));
    else if (line.trim() && !line.startsWith(' ')) throw new Error(`Neither a node nor a text: ${line}`);
  }
  return texts;
};

export const writeLines = (keys: readonly string[], lineFor: (key: string, name: string) => string) => {
  const lines: string[] = [];
  let node: string | undefined;
  for (const key of keys) {
    if (nodeOf(key) !== node) {
      node = nodeOf(key);
      lines.push('', `## ${node}`);
    }
    lines.push(lineFor(key, nameOf(key)));
  }
  return lines.join('\n').trimStart();
};

export const onOneLine = (text: string) => text.replaceAll('\n', '\\n');

/** Equal English texts are one text, unless their notes tell them apart. */
const senseOf = (key: string, english: Texts, notes: Notes) => `${english.get(key)}\n${notes[key] ?? ''}`;

/** For each text the first one of the same sense. */
export const firstOfSense = (english: Texts, notes: Notes): Map<string, string> => {
  const first = new Map<string, string>();
  return new Map(
    [...english.keys()].map((key) => {
      const sense = senseOf(key, english, notes);
      if (!first.has(sense)) first.set(sense, key);
      return [key, first.get(sense) ?? key];
    }),
  );
};

/** Every text that a translation has, also where it stands for another of the same sense. */
export const withRepeats = (translated: Texts, english: Texts, notes: Notes): Texts => {
  const first = firstOfSense(english, notes);
  const texts: Texts = new Map();
  for (const [key, firstKey] of first) {
    const text = translated.get(key) ?? translated.get(firstKey);
    if (text !== undefined) texts.set(key, text);
  }
  return texts;
};

type Node = { [name: string]: Node | string };

/** The catalogue's tree, in English order. */
export const asCatalogue = (texts: Texts, english: Texts): Node => {
  const root: Node = {};
  for (const key of english.keys()) {
    const text = texts.get(key);
    if (text === undefined) continue;
    const names = key.split('.');
    const last = names.pop() ?? '';
    let node = root;
    for (const name of names) {
      const inner = node[name] ?? {};
      if (typeof inner === 'string') throw new Error(`${key} lies under a text`);
      node[name] = inner;
      node = inner;
    }
    node[last] = text;
  }
  return root;
};
