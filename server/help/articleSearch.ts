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

/**
 * Where a text first has each beginning, stem and sound of its words. To go through all words of the articles for each of a
 * long ticket would hold up everybody.
 */
const placesIn = (text: string) => {
  const places = {
    beginnings: new Map<string, number>(),
    stems: new Map<string, number>(),
    sounds: new Map<string, number>(),
  };
  for (const { word, stem, sound, at } of wordsOf(text).reverse()) {
    for (let end = 1; end <= word.length; end++) places.beginnings.set(word.slice(0, end), at);
    places.stems.set(stem, at);
    places.sounds.set(sound, at);
  }
  return places;
};
type Places = ReturnType<typeof placesIn>;

const articles = helpArticleList.map((article) => ({
  ...article,
  titlePlaces: placesIn(`${article.title} ${article.words ?? ''}`),
  bodyPlaces: placesIn(article.body),
}));
type Article = (typeof articles)[number];

const withoutFillers = (words: Word[]) => words.filter(({ word }) => !FILLERS.has(word));

const NOWHERE = Infinity;
type Find = (places: Places) => number;
const has = ({ titlePlaces, bodyPlaces }: Article, find: Find) =>
  Math.min(find(titlePlaces), find(bodyPlaces)) < NOWHERE;

/**
 * Gives where a text first has a word: also the beginning of one, as long as the member types, and another form of it; of a
 * slip, what sounds like it.
 */
const finderOf = ({ word, stem, sound }: Word): Find => {
  const written: Find = ({ beginnings, stems }) =>
    Math.min(beginnings.get(word) ?? NOWHERE, stems.get(stem) ?? NOWHERE);
  const isKnown = articles.some((article) => has(article, written));
  return isKnown ? written : ({ sounds }) => sounds.get(sound) ?? NOWHERE;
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
  const wanted = (telling.length ? telling : words).map(finderOf);
  const found = articles.map((article) => ({
    article,
    inTitle: wanted.filter((find) => find(article.titlePlaces) < NOWHERE).length,
    known: wanted.filter((find) => has(article, find)).length,
  }));
  const most = Math.max(...found.map(({ known }) => known));
  if (!most || most < wanted.length / 2) return [];
  return found
    .filter(({ known }) => known === most)
    .sort((one, other) => other.inTitle - one.inTitle)
    .map(({ article }) => {
      const places = wanted.map((find) => find(article.bodyPlaces));
      return summaryOf(
        article,
        places.find((at) => at < NOWHERE),
      );
    });
};

/** How much it tells that an article has a word: the fewer have it, the more. */
const weightOf = (find: Find) => {
  const having = articles.filter((article) => has(article, find));
  return having.length ? Math.log(articles.length / having.length) : 0;
};

/** Those that are about what a member has written, however long it is; none where no title has a telling word of it. */
export const fittingArticles = (text: string) => {
  const wanted = new Map(withoutFillers(wordsOf(text)).map((word) => [word.stem, word]));
  const telling = [...wanted.values()].map((word) => {
    const find = finderOf(word);
    return { find, weight: weightOf(find) };
  });
  const sum = (places: Places) =>
    telling.reduce((total, { find, weight }) => total + (find(places) < NOWHERE ? weight : 0), 0);
  const found = articles
    .map(({ titlePlaces, bodyPlaces, ...article }) => {
      const inTitle = sum(titlePlaces);
      return { article, inTitle, fit: 2 * inTitle + sum(bodyPlaces) };
    })
    .filter(({ inTitle }) => inTitle >= TELLING_WEIGHT)
    .sort((one, other) => other.fit - one.fit);
  return found
    .filter(({ fit }) => fit >= found[0]!.fit / 2)
    .slice(0, MOST_FITTING)
    .map(({ article }) => article);
};
