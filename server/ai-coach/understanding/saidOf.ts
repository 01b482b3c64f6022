import type { Place } from './figures';

/** A word that tells something of a figure. */
export type Word<What> = Place & { what: What };

/** Gives what finds the words of a sort, of those that end together the longest last. One word may say several things. */
export const finding = <What>(sort: readonly (readonly [What, string])[]) => {
  const ways = sort.map(
    ([what, words]) => [what, new RegExp(`(?<![a-z])(?:${words})(?![a-z])`, 'gi')] as const,
  );
  return (text: string) =>
    ways
      .flatMap(([what, way]) =>
        Array.from(text.matchAll(way), ({ 0: { length }, index: at }) => ({ what, at, to: at + length })),
      )
      .sort((one, other) => one.to - other.to || other.at - one.at);
};

/** Between the parts of a sentence. */
const ENDS = /[!?;,\n]|\.(?!\d|p\b)|\b(?:and|but|aur|lekin|phir|then|so)\b/gi;

/**
 * Which words speak of which of the `figures` in a text. A name tells what the next figure in its part of the sentence measures, and
 * any other word speaks of the nearest one. Only where a part begins with a figure and ends with such a word, each stands behind its
 * own: "98 oxygen 72 pulse". What speaks of calories speaks of no days: only figures of one kind are held against each other.
 */
export const speakingIn = <Figure extends Place>(
  text: string,
  figures: readonly Figure[],
  kindOf: (figure: Figure) => unknown,
) => {
  const parts = new Uint16Array(text.length);
  for (const { index } of text.matchAll(ENDS)) parts.fill(parts[index]! + 1, index);
  const partOf = ({ at }: Place) => parts[at];
  const FAR = text.length;

  const alike = (figure: Figure) => figures.filter((each) => kindOf(each) === kindOf(figure));

  const saidOf = <What>(figure: Figure, words: readonly Word<What>[], areNames = false) => {
    const isNear = (each: Place) => partOf(each) === partOf(figure);
    const near = words.filter(isNear);
    const others = alike(figure).filter(isNear);
    const areBehind = !!near[0] && near[0].at > others[0]!.at && near.at(-1)!.at > others.at(-1)!.at;
    const distance = (word: Place, each: Place) =>
      each.at > word.at
        ? each.at - word.to + (areBehind ? FAR : 0)
        : word.at - each.to + (areNames && !areBehind ? FAR : 0);
    const place = others.indexOf(figure);
    const around = others.slice(Math.max(0, place - 1), place + 2);
    return near.filter((word) => {
      const least = Math.min(...around.map((each) => distance(word, each)));
      return around.findLast((each) => distance(word, each) === least) === figure;
    });
  };

  /** "I am only sitting" may stand apart from any such figure. */
  const saidApart = <What>(figure: Figure, words: readonly Word<What>[]) => {
    const withFigure = new Set(alike(figure).map(partOf));
    return words.filter((word) => !withFigure.has(partOf(word)));
  };

  return { saidOf, saidApart };
};
