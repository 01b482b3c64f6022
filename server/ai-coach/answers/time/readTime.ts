import { ENGLISH_MONTHS } from '../../../../src/lib/dates/englishNames';
import { phoneticKey } from '../../../../src/lib/phoneticKey';
import type { Asker } from '../../asker';
import { stemOf } from '../../question';

/** As they stand in what `readTime` gives. */
const MONTHS = ENGLISH_MONTHS.map((name) => name.toLowerCase());
export const monthNames = MONTHS.join('|');
export const twoDigits = (figure: string | number) => String(figure).padStart(2, '0');
export const monthNumber = (name: string) => twoDigits(MONTHS.indexOf(name) + 1);

/** English and Hindi words for one thing, the one by which the rules below know it first. */
const SAME = `
today aaj
yesterday kal yday
ereyesterday parso parson
day din dino
week hafta hafte hafton saptah
month mahina mahine mahino
year saal varsh
last previous pichla pichle pichli gaya guzra
ago pehle phle
so ab abhi
far tak
ever kabhi
began begin begun begining start started starting joined joining join shuru shuruat
program programme plan
morning subah
1 one ek
2 two couple
3 three teen tin
4 four char chaar
5 five paanch panch
6 six chhe chhah
7 seven saat
8 eight aath
9 nine nau
10 ten das
monday somvar somwar mon
tuesday mangalvar mangalwar tue tues
wednesday budhvar budhwar wed
thursday guruvar guruwar brihaspativar thu thur thurs
friday shukravar shukrawar fri
saturday shanivar shaniwar
sunday ravivar raviwar itvar itwar
january jan
february feb
april apr
august aug
september sep sept
october oct
november nov
december dec
diwali deepavali deepawali divali
christmas xmas`;

const toSound = (word: string) => phoneticKey(stemOf(word));
const LINES = SAME.trim()
  .split('\n')
  .map((line) => line.split(' '));
const bySpelling = new Map(LINES.flatMap((words) => words.map((word) => [word, words[0]!] as const)));
const bySound = new Map(LINES.flatMap((words) => words.map((word) => [toSound(word), words[0]!] as const)));

/** Short words sound too much alike: "now" is no November. */
const LONG_ENOUGH = 4;
const sameAs = (word: string) =>
  bySpelling.get(word) ?? (word.length < LONG_ENOUGH ? undefined : bySound.get(toSound(word))) ?? word;

/** "Do" is two in Hindi only. */
const TWO = /\bdo (?=haft|mahin|din|saal)/g;
/** "12/12" and "3/12/26": the day comes first here. */
const IN_FIGURES =
  /\b(\d{1,2})[/.](\d{1,2})(?:[/.](?:20)?\d{2})?\b(?! ?(?:kg|kms?|hours?|hrs?|l|litres?|%))/g;
const monthOf = (month: string) => MONTHS[Number(month) - 1];
/** "Is hafte" is this week. */
const THIS = /\b(?:is|iss) (?=haft|mahin|saal|week|month|year)/g;

/** With one word for each thing that has to do with time, so that one rule reads both languages. */
export const readTime = ({ question }: Asker) =>
  ` ${(
    question.spelt
      .replace(IN_FIGURES, (written, day, month) => (monthOf(month) ? `${day} ${monthOf(month)}` : written))
      .replace(/\b(?:a |1 )?fortnight\b/g, '14 days')
      .replace(/['’]/g, '')
      // It is life, and no January.
      .replace(/\bjaa+n\b/g, '')
      .replace(/\bwhen (?=i (?:join|start|beg))/g, 'since ')
      .replace(TWO, '2 ')
      .replace(THIS, 'this ')
      .match(/\d+|[a-z]+/g) ?? []
  )
    .map(sameAs)
    .join(' ')} `;
