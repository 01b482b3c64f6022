import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';

/** What an answer rests on, as "Why this?" lists it. */
export type Fact = AiCoachMessage['sources'][number];
export type Saying = {
  text: string;
  facts: Fact[];
  /** It tells somebody how to eat or train, as it is good for healthy adults. */
  isAdvice?: boolean;
};

export const fact = (kind: string, label: string, value: string): Fact => ({ kind, label, value });

const withoutDoubles = (facts: Fact[]) =>
  facts.filter(({ label }, index) => facts.findIndex((other) => other.label === label) === index);

/** Writes facts into a sentence and keeps them, so that no figure stands in an answer without its source. */
export const say = (texts: TemplateStringsArray, ...parts: (Fact | Saying)[]): Saying => {
  const sayings = parts.map((part) => ('text' in part ? part : { text: part.value, facts: [part] }));
  return {
    text: texts.reduce((said, text, index) => said + sayings[index - 1]!.text + text),
    facts: withoutDoubles(sayings.flatMap(({ facts }) => facts)),
  };
};

/** Sentences one after another, without those that have nothing to say. */
export const joinSayings = (...sayings: (Saying | false | null | undefined)[]): Saying => {
  const said = sayings.filter((saying) => !!saying);
  return {
    text: said
      .map(({ text }) => text)
      .filter(Boolean)
      .join(' '),
    facts: withoutDoubles(said.flatMap(({ facts }) => facts)),
    ...(said.some(({ isAdvice }) => isAdvice) && { isAdvice: true }),
  };
};

/** "This, that and the other." */
export const listSayings = (sayings: Saying[]): Saying =>
  sayings.reduce((before, next, index) =>
    index === sayings.length - 1 ? say`${before} and ${next}` : say`${before}, ${next}`,
  );

/** What else has led to an answer, though it isn't named there. */
export const restingOn = (...facts: Fact[]): Saying => ({ text: '', facts });

/** A sentence that was worked out elsewhere and holds no figures. */
export const plainSaying = (text: string): Saying => ({ text, facts: [] });
