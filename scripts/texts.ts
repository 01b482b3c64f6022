// Texts in ten languages: what there is to translate, what is wrong with it, and the catalogue put together.
// src/i18n/README.md tells how the commands follow each other.
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Texts, textsOf } from '../src/i18n/catalogueFaults';
import { languageRules, type TranslatedLanguage } from '../src/i18n/translation/languages';
import {
  asCatalogue,
  firstOfSense,
  type Notes,
  onOneLine,
  readPiece,
  withRepeats,
  writeLines,
} from '../src/i18n/translation/pieces';
import { translationDoubts, translationFaults } from '../src/i18n/translation/translationFaults';

const SOURCE = join(import.meta.dirname, '../src');
const TRANSLATION = join(SOURCE, 'i18n/translation');

const USAGE = `npm run texts --

  code PREFIX…              the English texts whose keys begin so, with the code that asks for each
  sheet LANGUAGE [PREFIX…]  what that language still lacks, with notes: copy it to
                            src/i18n/translation/pieces/LANGUAGE/NAME.txt and translate each line after its colon
  check LANGUAGE [PREFIX…]  what is wrong with the pieces, or else with the catalogue, and what may be
  read LANGUAGE [PREFIX…]   the translation alone, as a member meets it
  compare LANGUAGE [PREFIX…] English, note and translation
  join LANGUAGE             puts the pieces into the catalogue, once they are whole and without fault`;

const readJson = (path: string) => JSON.parse(readFileSync(path, 'utf8'));
const catalogueOf = (language: string) => join(SOURCE, 'i18n/catalogues', `${language}.json`);
const english = textsOf(readJson(catalogueOf('en')));
const notes: Notes = readJson(join(TRANSLATION, 'notes.json'));

const fail = (message: string): never => {
  console.error(message);
  process.exit(1);
};

const keysUnder = (prefixes: string[]) =>
  [...english.keys()].filter(
    (key) =>
      prefixes.length === 0 || prefixes.some((prefix) => key === prefix || key.startsWith(`${prefix}.`)),
  );

const isLanguage = (code: string | undefined): code is TranslatedLanguage => !!code && code in languageRules;

const piecesOf = (language: string) => {
  const folder = join(TRANSLATION, 'pieces', language);
  const files = existsSync(folder) ? readdirSync(folder).filter((name) => name.endsWith('.txt')) : [];
  const texts: Texts = new Map();
  for (const name of files.sort()) {
    for (const [key, text] of readPiece(readFileSync(join(folder, name), 'utf8'))) {
      if (!english.has(key)) fail(`${name}: no English text has the key ${key}`);
      if (texts.has(key)) fail(`${name}: ${key} is in another piece, too`);
      if (text) texts.set(key, text);
    }
  }
  return { folder, texts };
};

/** What has been translated so far under these keys: the catalogue, if there is one, and the pieces over it. */
const translated = (language: string, prefixes: string[]): Texts => {
  const path = catalogueOf(language);
  const catalogue: Texts = existsSync(path) ? textsOf(readJson(path)) : new Map();
  const texts = withRepeats(new Map([...catalogue, ...piecesOf(language).texts]), english, notes);
  const keys = new Set(keysUnder(prefixes));
  return new Map([...texts].filter(([key]) => keys.has(key)));
};

/** Each of what is found in a text beside its English original, with both below. */
const found = (texts: Texts, look: (text: string, own: string) => string[]) =>
  [...texts].flatMap(([key, own]) => {
    const text = english.get(key) ?? '';
    return look(text, own).map((each) => `${key} ${each}\n    ${onOneLine(text)}\n    ${onOneLine(own)}`);
  });

const glossaryOf = (language: string) => {
  const path = join(TRANSLATION, 'glossaries', `${language}.json`);
  return new Map<string, string>(existsSync(path) ? Object.entries(readJson(path).terms) : []);
};

const noteFor = (key: string) => (notes[key] ? `\n    ${notes[key]}` : '');
const nodeNotes = (keys: string[]) => {
  const found = Object.keys(notes).filter(
    (each) => !english.has(each) && keys.some((key) => key.startsWith(`${each}.`)),
  );
  return found.map((each) => `    ${each}: ${notes[each]}\n`).join('');
};

const findCode = (keys: string[]) => {
  const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .map((file) => ({ file, lines: readFileSync(join(SOURCE, file), 'utf8').split('\n') }));
  const asked = files.flatMap(({ file, lines }) =>
    lines.flatMap((line, index) =>
      [...line.matchAll(/(['"`])([a-zA-Z]\w*\.(?:\$\{[^}]*\}|[^'"`\s])+)\1/g)].map(([, , key = '']) => {
        // A key built from a value: each part in braces stands for one name.
        const parts = key.split(/\$\{[^}]*\}/).map((part) => part.replaceAll('.', '\\.'));
        return {
          pattern: new RegExp(`^${parts.join('[^.]+')}(_one|_other)?$`),
          isBuilt: parts.length > 1,
          at: `${file}:${index + 1}  ${line.trim()}`,
        };
      }),
    ),
  );
  return new Map(
    keys.map((key) => {
      const places = asked.filter(({ pattern }) => pattern.test(key));
      const written = places.filter(({ isBuilt }) => !isBuilt);
      return [
        key,
        (written.length > 0 ? written : places)
          .slice(0, 3)
          .map(({ at }) => `\n      ${at}`)
          .join(''),
      ];
    }),
  );
};

const commands: Record<string, (language: TranslatedLanguage, prefixes: string[]) => void> = {
  sheet: (language, prefixes) => {
    const done = translated(language, prefixes);
    const first = firstOfSense(english, notes);
    const keys = keysUnder(prefixes).filter((key) => !done.has(key));
    console.log(
      nodeNotes(keys) +
        writeLines(keys, (key, name) => {
          const line = `${name}: ${onOneLine(english.get(key) ?? '')}`;
          return first.get(key) === key ? line + noteFor(key) : `    (${line}, as ${first.get(key)})`;
        }),
    );
  },
  check: (language, prefixes) => {
    const rules = languageRules[language];
    const done = translated(language, prefixes);
    const glossary = glossaryOf(language);
    const doubts = found(done, (text, own) => translationDoubts(text, own, rules, glossary));
    const faults = found(done, (text, own) => translationFaults(text, own, rules));
    if (doubts.length > 0) console.log(`Perhaps:\n${doubts.join('\n')}\n`);
    if (faults.length > 0) console.log(`Wrong:\n${faults.join('\n')}\n`);
    const missing = keysUnder(prefixes).length - done.size;
    console.log(`${done.size} texts, ${missing} missing, ${faults.length} faults, ${doubts.length} doubts`);
    if (faults.length > 0) process.exitCode = 1;
  },
  read: (language, prefixes) => {
    const done = translated(language, prefixes);
    console.log(writeLines([...done.keys()], (key, name) => `${name}: ${onOneLine(done.get(key) ?? '')}`));
  },
  compare: (language, prefixes) => {
    const done = translated(language, prefixes);
    const keys = [...done.keys()];
    const lineFor = (key: string, name: string) =>
      `${name}: ${onOneLine(english.get(key) ?? '')}${noteFor(key)}\n  = ${onOneLine(done.get(key) ?? '')}`;
    console.log(nodeNotes(keys) + writeLines(keys, lineFor));
  },
  join: (language) => {
    const done = translated(language, []);
    const missing = [...english.keys()].filter((key) => !done.has(key));
    if (missing.length > 0) {
      fail(`${missing.length} texts are missing, such as ${missing.slice(0, 5).join(', ')}`);
    }
    const faults = found(done, (text, own) => translationFaults(text, own, languageRules[language]));
    if (faults.length > 0) fail(faults.join('\n'));
    writeFileSync(catalogueOf(language), `${JSON.stringify(asCatalogue(done, english), null, 2)}\n`);
    rmSync(piecesOf(language).folder, { recursive: true, force: true });
    console.log(`${languageRules[language].name} is whole: ${done.size} texts`);
  },
};

const [command = '', first, ...rest] = process.argv.slice(2);
if (command === 'code' && first) {
  const keys = keysUnder([first, ...rest]);
  const code = findCode(keys);
  console.log(
    writeLines(
      keys,
      (key, name) => `${name}: ${onOneLine(english.get(key) ?? '')}${noteFor(key)}${code.get(key)}`,
    ),
  );
} else if (commands[command] && isLanguage(first)) {
  commands[command](first, rest);
} else {
  fail(USAGE);
}
