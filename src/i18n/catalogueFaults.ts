/** The texts of a catalogue by their dotted keys, in the catalogue's order. */
export type Texts = Map<string, string>;

const pluralLeaf = /^(.+)_(zero|one|two|few|many|other)$/;

/** Each placeholder as often as it stands there. */
export const placeholdersIn = (text: string) =>
  [...text.matchAll(/\{\{(\w+)\}\}/g)].map((match) => match[1] ?? '');

export const placeholdersOf = (text: string) => [...new Set(placeholdersIn(text))].sort();

const collect = (node: object, path: string, texts: Texts, faults: string[]) => {
  const entries = Object.entries(node);
  if (entries.length === 0) faults.push(`${path} is empty`);
  for (const [name, value] of entries) {
    const key = path ? `${path}.${name}` : name;
    if (typeof value === 'string' && value.trim()) texts.set(key, value);
    else if (typeof value === 'string') faults.push(`${key} is empty`);
    else if (typeof value === 'object' && value && !Array.isArray(value)) collect(value, key, texts, faults);
    else faults.push(`${key} is neither a text nor a node`);
  }
};

export const textsOf = (catalogue: object): Texts => {
  const texts: Texts = new Map();
  collect(catalogue, '', texts, []);
  return texts;
};

const keyFaults = (texts: Texts, english: Texts) => {
  const missing = [...english.keys()].filter((key) => !texts.has(key)).map((key) => `${key} is missing`);
  const unknown = [...texts.keys()]
    .filter((key) => !english.has(key))
    .map((key) => `${key} isn't in English`);
  if (missing.length + unknown.length > 0) return [...missing, ...unknown];
  const order = [...english.keys()];
  const moved = [...texts.keys()].find((key, index) => key !== order[index]);
  return moved ? [`${moved} isn't where English has it`] : [];
};

const pluralFault = (key: string, texts: Texts) => {
  const [, base, form] = pluralLeaf.exec(key) ?? [];
  if (!base || !form) return undefined;
  if (form !== 'one' && form !== 'other') return `${key}: no language here has this plural form`;
  const sibling = `${base}_${form === 'one' ? 'other' : 'one'}`;
  if (!texts.has(sibling)) return `${key} lacks ${sibling}`;
  return texts.has(base) ? `${base} stands beside its own plural forms` : undefined;
};

const placeholderFault = (key: string, text: string, english: Texts) => {
  if (/[{}]/.test(text.replace(/\{\{\w+\}\}/g, ''))) return `${key} has a broken placeholder`;
  const [own, expected] = [text, english.get(key) ?? text].map((each) => placeholdersOf(each).join(', '));
  return own === expected ? undefined : `${key} has the placeholders (${own}), English has (${expected})`;
};

/** What is wrong with a catalogue, in a sentence each. */
export const catalogueFaults = (catalogue: object, english: Texts): string[] => {
  const texts: Texts = new Map();
  const faults: string[] = [];
  collect(catalogue, '', texts, faults);
  faults.push(...keyFaults(texts, english));
  for (const [key, text] of texts) {
    const found = [pluralFault(key, texts), placeholderFault(key, text, english)];
    faults.push(...found.filter((fault) => fault !== undefined));
  }
  return faults;
};
