import { placeholdersIn } from '../catalogueFaults';
import { ALLOWED_WORDS, KEPT_WORDS, type LanguageRules, NAMES } from './languages';

const INDIAN_LETTER = /[\u0900-\u0dff]/gu;
/** They end sentences and verses in several scripts. */
const DANDAS = /[\u0964\u0965]/gu;
const JOINERS = /[\u200c\u200d]/u;
const ENGLISH_DENIAL = /\b(?:not|no|never|none|nobody|nothing|neither|nor|without|cannot|\w+n['’]t)\b/i;

const sorted = (found: readonly string[]) => [...found].sort().join(' ');
const allIn = (text: string, pattern: RegExp): string[] => text.match(pattern) ?? [];

const withoutPlaceholders = (text: string) => text.replace(/\{\{\w+\}\}/g, ' ');

const namesIn = (text: string) => {
  let rest = text;
  const found: string[] = [];
  for (const name of NAMES) {
    const parts = rest.split(name);
    found.push(...Array(parts.length - 1).fill(name));
    rest = parts.join(' ');
  }
  return { found, rest };
};

// "e.g.", "min. 8" (at least) and the "n't" of a contraction are no words of their own.
const latinWords = (text: string) =>
  allIn(text.replace(/\be\.g\.|\bmin\.|['’][a-z]+\b/g, ' '), /(?<![\p{L}\p{M}\d])[A-Za-z]+\d*(?![A-Za-z])/gu);

/** How a text ends: a question, a full stop, an open end … and not the bracket or quotation mark after it. */
const endOf = (text: string) => /([.।?!…:])["”’»)\]]*$/u.exec(text.trim().replaceAll('...', '…'))?.[1] ?? '';

const letterFaults = (text: string, { letters, hasJoiners }: LanguageRules) => {
  const foreign = allIn(text.replace(DANDAS, ''), INDIAN_LETTER).filter(
    (letter) => !new RegExp(`[${letters}]`, 'u').test(letter),
  );
  return [
    foreign.length > 0 && `has letters of another script: ${foreign.join('')}`,
    text !== text.normalize('NFC') && "isn't in the composed form of its letters (NFC)",
    !hasJoiners && JOINERS.test(text) && 'has an invisible joiner',
    hasJoiners && /(?<!\p{M})[\u200c\u200d]/u.test(text) && 'has an invisible joiner where none belongs',
    /[०-९௦-௯౦-౯೦-೯০-৯૦-૯൦-൯੦-੯]/u.test(text) && 'has digits that are not 0 to 9',
  ];
};

const wordFaults = (english: string, text: string) => {
  const expected = namesIn(withoutPlaceholders(english));
  const own = namesIn(withoutPlaceholders(text));
  const words = latinWords(own.rest);
  const unknown = words.filter((each) => !ALLOWED_WORDS.has(each) && !/^[A-Z]\d+$/.test(each));
  const kept = latinWords(expected.rest).filter((each) => KEPT_WORDS.has(each));
  const missing = kept.filter((each) => !words.includes(each));
  return [
    sorted(expected.found) !== sorted(own.found) &&
      `names (${sorted(own.found)}), English names (${sorted(expected.found)})`,
    unknown.length > 0 && `has Latin words: ${unknown.join(' ')}`,
    missing.length > 0 && `lacks ${missing.join(' ')}`,
  ];
};

const endFault = (english: string, text: string, { sentenceEnd }: LanguageRules) => {
  const ends = endOf(english);
  const expected = ends === '.' ? sentenceEnd : ends;
  const own = endOf(text);
  if (own !== expected) return `ends with "${own}" instead of "${expected}"`;
  const wrongEnd = sentenceEnd === '।' ? /(?<=[\u0900-\u0dff]{3})\.(?=\s|$)/u : /[\u0964\u0965]/u;
  return wrongEnd.test(text) && `has a sentence that doesn't end with "${sentenceEnd}"`;
};

/** What a check can find wrong with a translated text, beside its English original. */
export const translationFaults = (english: string, text: string, rules: LanguageRules): string[] => {
  const [placeholders, ownPlaceholders] = [english, text].map((each) => sorted(placeholdersIn(each)));
  const [numbers, ownNumbers] = [english, text].map((each) =>
    sorted(allIn(namesIn(withoutPlaceholders(each)).rest, /\d+/g)),
  );
  const [lines, ownLines] = [english, text].map((each) => each.split('\n').length);
  const [edges, ownEdges] = [english, text].map((each) =>
    [/^\s*/, /\s*$/].map((edge) => edge.exec(each)?.[0]),
  );
  const hasWords = new RegExp(`[${rules.letters}]`, 'u').test(text);
  return [
    placeholders !== ownPlaceholders &&
      `has the placeholders (${ownPlaceholders}), English has (${placeholders})`,
    numbers !== ownNumbers && `has the numbers (${ownNumbers}), English has (${numbers})`,
    lines !== ownLines && `has ${ownLines} lines, English has ${lines}`,
    String(edges) !== String(ownEdges) && "doesn't begin or end with the same spaces",
    hasWords &&
      ENGLISH_DENIAL.test(withoutPlaceholders(english)) &&
      !rules.denials.test(text) &&
      'has lost its "not"',
    ...letterFaults(text, rules),
    ...wordFaults(english, text),
    endFault(english, text, rules),
  ].filter((fault) => typeof fault === 'string');
};

const SIGNS = /[·—…–×→›‹✦•✓©−±÷]/gu;

/** English words of the glossary, the longest first, each with what it may become in any of its senses. */
const sensesOf = (glossary: ReadonlyMap<string, string>) => {
  const senses = new Map<string, string[]>();
  for (const [term, own] of glossary) {
    for (const word of term.replace(/ \(.*/, '').split(' / ')) {
      senses.set(word, [...(senses.get(word) ?? []), ...own.split(/[/,] */)]);
    }
  }
  return [...senses].sort(([one], [other]) => other.length - one.length);
};

const unusedTerms = (english: string, text: string, glossary: ReadonlyMap<string, string>) => {
  let rest = withoutPlaceholders(english);
  return sensesOf(glossary).flatMap(([word, own]) => {
    const shorter = rest.replace(new RegExp(`\\b${word}s?\\b`, 'gi'), ' ');
    if (shorter === rest) return [];
    rest = shorter;
    // Without its last letters, which an ending may change.
    const isUsed = own.some((each) => text.includes(each.slice(0, Math.max(2, each.length - 2))));
    return isUsed ? [] : [`${word}: ${own.join(', ')}`];
  });
};

/** What may be right and is worth a look. */
export const translationDoubts = (
  english: string,
  text: string,
  rules: LanguageRules,
  glossary: ReadonlyMap<string, string>,
): string[] => {
  const signs = [english, text].map((each) => sorted(allIn(each, SIGNS)));
  const unused = unusedTerms(english, text, glossary);
  return [
    signs[0] !== signs[1] && `has the signs (${signs[1]}), English has (${signs[0]})`,
    !ENGLISH_DENIAL.test(english) && rules.denials.test(text) && 'says "not", English doesn\'t',
    unused.length > 0 && `doesn't use ${unused.join('; ')}`,
    english.length < 30 &&
      text.length > english.length * 1.5 + 4 &&
      `is ${text.length} letters long, English ${english.length}`,
  ].filter((doubt) => typeof doubt === 'string');
};
