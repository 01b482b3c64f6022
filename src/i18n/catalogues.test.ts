import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { askedTextFaults } from './askedTextFaults';
import { catalogueFaults, type Texts, textsOf } from './catalogueFaults';
import { TRANSLATED_LANGUAGES } from './translate';
import { languageRules, type TranslatedLanguage } from './translation/languages';
import { translationFaults } from './translation/translationFaults';

const cataloguesFolder = path.join(__dirname, 'catalogues');
const sourceFolder = path.join(__dirname, '..');
const readCatalogue = (language: string) =>
  readFileSync(path.join(cataloguesFolder, `${language}.json`), 'utf8');
const english = textsOf(JSON.parse(readCatalogue('en')));

const languages = readdirSync(cataloguesFolder).map((file) => path.basename(file, '.json'));

test('the languages on offer are those that have a catalogue', () => {
  expect([...TRANSLATED_LANGUAGES].sort()).toEqual(languages.sort());
});

test.each(languages)('the catalogue %s is whole', (language) => {
  const written = readCatalogue(language);
  expect(catalogueFaults(JSON.parse(written), english)).toEqual([]);
  // A key written twice is lost without a word when the file is read; written anew, the file then differs.
  const rewritten = `${JSON.stringify(JSON.parse(written), null, 2)}\n`.split('\n');
  expect(written.split('\n').find((line, index) => line !== rewritten[index])).toBeUndefined();
});

test.each(languages.filter((language) => language !== 'en'))(
  'nothing is lost in the texts of %s',
  (language) => {
    const rules = languageRules[language as TranslatedLanguage];
    const faults = [...textsOf(JSON.parse(readCatalogue(language)))].flatMap(([key, text]) =>
      translationFaults(english.get(key) ?? '', text, rules).map((fault) => `${key} ${fault}`),
    );
    expect(faults).toEqual([]);
  },
);

test('every text that the source code asks for exists and gets its values', () => {
  const files = readdirSync(sourceFolder, { recursive: true, encoding: 'utf8' });
  const sources = files.filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));
  const faults = sources.flatMap((file) =>
    askedTextFaults(readFileSync(path.join(sourceFolder, file), 'utf8'), file, english).map(
      (fault) => `${file}, ${fault}`,
    ),
  );
  expect(sources.length).toBeGreaterThan(0);
  expect(faults).toEqual([]);
});

// These keys end in a value as the server or the store writes it, so no source file spells them out.
test.each([
  [
    'coaching.relationship.status.*',
    'requested accepted awaiting_payment activating active offered declined expired activation_failed changing completed',
  ],
  ['coaching.relationship.step.*', 'requested accepted awaiting_payment activating active'],
  ['guidance.status.*.label', 'open offered fulfilled cancelled exhausted'],
  ['guidance.status.*.detail', 'open offered fulfilled cancelled exhausted'],
  ['purchases.refund.*.label', 'pending processed failed'],
  ['ticket.category.*', 'bug feature_request billing account other complaint'],
  ['ui.cycle.flow.*', 'spotting light medium heavy'],
  [
    'ui.lib.nutrients.*',
    'vitaminA vitaminC vitaminD vitaminE vitaminK thiamin riboflavin niacin vitaminB6 folate vitaminB12 calcium iron magnesium phosphorus potassium sodium zinc selenium',
  ],
  ['ui.train.stopProgram.*', 'stopped removed stoppedPlanEnded'],
])('%s has a text for each value', (key, values) => {
  const keys = values.split(' ').map((value) => key.replace('*', value));
  expect(keys.filter((each) => !english.has(each))).toEqual([]);
});

describe('the check itself', () => {
  const reference: Texts = textsOf({
    a: { name: 'Hi {{name}}', days_one: '{{count}} day', days_other: '{{count}} days' },
  });
  const days = { days_one: '{{count}} d', days_other: '{{count}} d' };

  test.each<[string, object, string[]]>([
    ['a whole catalogue', { a: { name: '{{name}}!', ...days } }, []],
    ['a missing key', { a: days }, ['a.name is missing']],
    ['an unknown key', { a: { name: '{{name}}', ...days, b: 'b' } }, ["a.b isn't in English"]],
    ['another order', { a: { ...days, name: '{{name}}' } }, ["a.days_one isn't where English has it"]],
    ['an empty text', { a: { name: ' ', ...days } }, ['a.name is empty', 'a.name is missing']],
    ['a list', { a: { name: ['x'], ...days } }, ['a.name is neither a text nor a node', 'a.name is missing']],
    ['a null', { a: { name: null, ...days } }, ['a.name is neither a text nor a node', 'a.name is missing']],
    ['an empty node', { a: { name: '{{name}}', ...days }, b: {} }, ['b is empty']],
    [
      'a lost placeholder',
      { a: { name: 'Hi', ...days } },
      ['a.name has the placeholders (), English has (name)'],
    ],
    [
      'a broken placeholder',
      { a: { name: '{{name}} {{name}', ...days } },
      ['a.name has a broken placeholder'],
    ],
    [
      'a lone plural form',
      { a: { name: '{{name}}', days_one: '{{count}}' } },
      ['a.days_other is missing', 'a.days_one lacks a.days_other'],
    ],
    [
      'a form that no language here has',
      { a: { name: '{{name}}', ...days, days_few: '{{count}}' } },
      ["a.days_few isn't in English", 'a.days_few: no language here has this plural form'],
    ],
  ])('reports %s', (_, catalogue, faults) => {
    expect(catalogueFaults(catalogue, reference)).toEqual(faults);
  });

  test.each([
    ["translate('a.name', { name })", []],
    ["translate('a.name', values)", []],
    ["translate('a.name', { ...values })", []],
    ["translate(late ? 'a.days' : 'a.nmae', { count: 1, name: '' })", ['line 1: no text has the key a.nmae']],
    ["translate('a.name')", ['line 1: a.name also needs name']],
    ["\ntranslate('a.days', { name })", ['line 2: a.days also needs count']],
    [`translateBuilt(\`a.\${name}\`)`, []],
    [`translateBuilt(\`b.\${name}\`)`, ['line 1: no text has a key like b.*']],
    [
      "const rows = [{ labelKey: 'a.nmae' }, { queryKey: ['a.x'] }, { storageKey: 'b.x' }]",
      ['line 1: no text has the key a.nmae'],
    ],
    ["const row = <Row label={translate('a.nmae')} />", ['line 1: no text has the key a.nmae']],
  ])('reads %s', (source, faults) => {
    expect(askedTextFaults(source, 'Row.tsx', reference)).toEqual(faults);
  });
});
