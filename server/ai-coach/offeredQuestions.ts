import offered from './offeredQuestions.json';

/** The questions that the app offers as buttons, by their text in every language. */
const english = new Map(
  Object.values<Record<string, string>>(offered).flatMap((texts) =>
    Object.values(texts).map((text) => [text, texts.en ?? text]),
  ),
);

/** The rules read English; of other languages they know what can be asked with a tap. */
export const inEnglish = (text: string) => english.get(text.trim()) ?? text;

export const isOffered = (text: string) => english.has(text.trim());
