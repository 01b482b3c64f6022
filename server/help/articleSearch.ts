import type { HelpArticleSummary } from '../../src/api/help/helpArticles';
import { phoneticKey } from '../../src/lib/phoneticKey';
import { stemsOf } from '../ai-coach/question';
import { helpArticleList } from '../content/helpArticleList';

/** Nobody looks for these: they only make a question out of the other words. */
const FILLERS = new Set(
  (
    'a about all am an and any are as at be been but by can cannot cant could did didnt do does doesnt dont for from get ' +
    'gets got had has have help how i if im in is isnt it its many me much my need never no not now of on or our please see show showing so ' +
    'some still that the their them then there they this to too up use want was we what when where which why will with wont ' +
    'work working works would you your ' +
    // Hindi in Latin letters.
    'aa aaya aayi bahut dikh dikha gaya gaye gayi hai hain ho hota hua hui ka kab kahan kaise kar karna kare karo ke ki ko ' +
    'kya kyon kyun me mein mera mere meri milega mujhe nahi nahin ne par raha rahe rahi se'
  ).split(' '),
);

/** Of a snippet, which has two lines. */
const LONGEST_SNIPPET = 140;
/** How much of the line before the place is shown, too. */
const BEFORE = 30;
const MOST_FITTING = 3;
/** That of a word which two in seven articles have, so that "coach" still tells something. */
const TELLING_WEIGHT = Math.log(3.5);

type Word = { word: string; stem: string; sound: string; at: number };

const wordsOf = (text: string): Word[] =>
  [...text.toLowerCase().matchAll(/[\p{L}\p{M}\p{N}][\p{L}\p{M}\p{N}'’]*/gu)].map(({ 0: found, index }) => {
    // The articles say "change", which is "badalna" in Hindi.
    const word = /^badal|^badl[aeiou]/.test(found) ? 'change' : found.replace(/['’]/g, '');
    return { word, stem: stemsOf(word)[0] ?? word, sound: phoneticKey(word), at: index };
  });

const articles = helpArticleList.map((article) => ({
  ...article,
  titleWords: wordsOf(`${article.title} ${article.words ?? ''}`),
  bodyWords: wordsOf(article.body),
}));
type Article = (typeof articles)[number];

const withoutFillers = (words: Word[]) => words.filter(({ word }) => !FILLERS.has(word));

/** Also the beginning of a word, as long as the member types, and another form of it; of a slip, what sounds like it. */
const isMeant = (wanted: Word) => {
  const isWritten = ({ word, stem }: Word) => word.startsWith(wanted.word) || stem === wanted.stem;
  const isKnown = articles.some(
    ({ titleWords, bodyWords }) => titleWords.some(isWritten) || bodyWords.some(isWritten),
  );
  return isKnown ? isWritten : ({ sound }: Word) => sound === wanted.sound;
};

/** The text around a place, or its beginning. */
const snippetOf = (text: string, at = 0) => {
  const line = text.lastIndexOf('\n', at) + 1;
  const start = at - line > BEFORE ? text.indexOf(' ', at - BEFORE) + 1 : line;
  const rest = text.slice(start).replace(/\s+/g, ' ');
  const shown =
    rest.length > LONGEST_SNIPPET ? `${rest.slice(0, rest.lastIndexOf(' ', LONGEST_SNIPPET))} …` : rest;
  return start > line ? `… ${shown}` : shown;
};

const summaryOf = ({ slug, title, body }: Article, at?: number): HelpArticleSummary => ({
  slug,
  title,
  snippet: snippetOf(body, at),
});

export const articlesOf = (category: string) =>
  articles.filter((article) => article.category === category).map((article) => summaryOf(article));

/**
 * The articles that have all the words, those with most of them in the title first. A whole question has words that no
 * article uses: then those count that have most of them, if it is half at least.
 */
export const searchArticles = (search: string): HelpArticleSummary[] => {
  const words = wordsOf(search);
  const telling = withoutFillers(words);
  // Nothing but small words is looked for as it stands.
  const wanted = (telling.length ? telling : words).map(isMeant);
  const found = articles.map((article) => {
    const inTitle = wanted.filter((is) => article.titleWords.some(is)).length;
    const known = wanted.filter((is) => article.titleWords.some(is) || article.bodyWords.some(is)).length;
    return { article, inTitle, known };
  });
  const most = Math.max(...found.map(({ known }) => known));
  if (!most || most < wanted.length / 2) return [];
  return found
    .filter(({ known }) => known === most)
    .sort((one, other) => other.inTitle - one.inTitle)
    .map(({ article }) => {
      const places = wanted.map((is) => article.bodyWords.find(is)?.at);
      return summaryOf(
        article,
        places.find((at) => at !== undefined),
      );
    });
};

/** How much it tells that an article has a word: the fewer have it, the more. */
const weightOf = (is: ReturnType<typeof isMeant>) => {
  const having = articles.filter(({ bodyWords, titleWords }) => titleWords.some(is) || bodyWords.some(is));
  return having.length ? Math.log(articles.length / having.length) : 0;
};

/** Those that are about what a member has written, however long it is; none where no title has a telling word of it. */
export const fittingArticles = (text: string) => {
  const wanted = new Map(withoutFillers(wordsOf(text)).map((word) => [word.stem, word]));
  const telling = [...wanted.values()].map((word) => {
    const is = isMeant(word);
    return { is, weight: weightOf(is) };
  });
  const sum = (words: Word[]) =>
    telling.reduce((total, { is, weight }) => total + (words.some(is) ? weight : 0), 0);
  const found = articles
    .map(({ titleWords, bodyWords, ...article }) => {
      const inTitle = sum(titleWords);
      return { article, inTitle, fit: 2 * inTitle + sum(bodyWords) };
    })
    .filter(({ inTitle }) => inTitle >= TELLING_WEIGHT)
    .sort((one, other) => other.fit - one.fit);
  return found
    .filter(({ fit }) => fit >= found[0]!.fit / 2)
    .slice(0, MOST_FITTING)
    .map(({ article }) => article);
};
