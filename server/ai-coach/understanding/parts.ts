const BETWEEN = /[.!?;,&\n]+|\b(?:and|but|because|so|aur|lekin|par)\b/i;
const BETWEEN_SENTENCES = /[.!?;\n]+/;
const FEWEST_WORDS = 3;

const longOnes = (parts: string[]) =>
  parts.map((part) => part.trim()).filter((part) => part.split(/\s+/).length >= FEWEST_WORDS);

/** Members tell much about themselves before they ask. */
export const longPartsOf = (text: string) => longOnes(text.split(BETWEEN));

/** Nothing where there is only one. */
export const sentencesOf = (text: string) => {
  const sentences = longOnes(text.split(BETWEEN_SENTENCES));
  return sentences.length > 1 ? sentences : [];
};

/** Such as "7.5", a full stop may stand within a number. */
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
  return [...pieces].filter((piece) => piece !== text);
};
