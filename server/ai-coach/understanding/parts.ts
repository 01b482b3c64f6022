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
