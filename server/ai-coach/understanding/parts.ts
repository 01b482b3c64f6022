/** Such as "5.10", a full stop may stand within a number. */
const BETWEEN = /(?:[!?;,&\n]|\.(?!\d))+|\b(?:and|but|because|so|aur|lekin|par)\b/i;
const FEWEST_WORDS = 3;

/** So many sentences are looked at one by one, and so many pieces of a question. Members hardly ever write more. */
const MOST_SENTENCES = 30;
const MOST_PIECES = 10;
/** To tell what a piece asks takes a hundredth of a second, in which nobody else is answered. */
const FEW_PIECES = 5;

/** Of more than `most`, neighbours are looked at together, so that nothing is left out. */
const atMost = (most: number, parts: string[], groups = most) => {
  const together = parts.length > most ? Math.ceil(parts.length / groups) : 1;
  return parts.flatMap((_, at) => (at % together ? [] : parts.slice(at, at + together).join('. ')));
};

const longOnes = (parts: string[]) =>
  parts.map((part) => part.trim()).filter((part) => part.split(/\s+/).length >= FEWEST_WORDS);

/** Members tell much about themselves before they ask. */
export const longPartsOf = (text: string) => atMost(MOST_PIECES, longOnes(text.split(BETWEEN)), FEW_PIECES);

const partsBetween = (ends: RegExp) => (text: string) => {
  const parts = longOnes(text.split(ends));
  return parts.length > 1 ? atMost(MOST_SENTENCES, parts) : [];
};

/** Nothing where there is only one. */
export const sentencesOf = partsBetween(/(?:[!?;\n]|\.(?!\d))+/);
const betweenCommas = partsBetween(/(?:[!?;,\n]|\.(?!\d))+/);
const betweenWords = partsBetween(BETWEEN);
/** Also pieces of a sentence: between commas, and between such words as "but". */
export const clausesOf = (text: string) => [...betweenCommas(text), ...betweenWords(text)];

export const BEHIND_SENTENCES = /(?<=[.!?;:\n।…])\s+|\p{Extended_Pictographic}+/u;
const BEHIND_CLAUSES = /(?<=,)\s+|\s[-–—]\s|\s(?=(?:but|so|lekin|par|phir|ab)\s)/i;

const withWords = (parts: string[]) =>
  parts.map((part) => part.trim()).filter((part) => /[a-z]\S*\s+\S/i.test(part));

/** All sentences, and what stands in them between commas: nothing where there is only one piece. */
export const piecesOf = (text: string) => {
  const sentences = withWords(text.split(BEHIND_SENTENCES));
  const pieces = new Set([
    ...sentences,
    ...sentences.flatMap((sentence) => withWords(sentence.split(BEHIND_CLAUSES))),
  ]);
  return atMost(
    MOST_PIECES,
    [...pieces].filter((piece) => piece !== text),
    FEW_PIECES,
  );
};
