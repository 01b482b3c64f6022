import { type Likelihoods, subjectLikelihoods } from './judge';
import type { Meaning } from './meaning';
import { piecesOf } from './parts';

/** What members also say around a question. It only counts where they ask nothing. */
export const SMALL_TALK = new Set<Meaning>(['about/greeting', 'about/justTelling', 'about/thanks']);

const ASKS =
  /\?|\b(?:how|what|whats|which|when|why|where|who|can|could|should|shall|is|are|do|does|did|will|any|best|give|tell|show|suggest|help|tips?|plan|recipe|or|vs|kya|kais[aei]|kaun\w*|kon\w*|kab|kitn\w*|kyu\w*|kaha\w*|kidhar|kis\w*|batao?|btao|dena|de|chahiye|koi|ya)\b/i;
export const asks = (text: string) => ASKS.test(text);

/** How much a piece counts that asks nothing: many questions are only a few words. */
const TELLS_ONLY = 0.1;
/** How much all pieces count beside the whole message. */
const PIECES = 0.8;
/** What the whole message speaks of as well is likelier meant. Nothing is ruled out by it. */
const FAINT = 0.003;

const surest = (likely: Likelihoods) =>
  Math.max(...[...likely].map(([subject, share]) => (SMALL_TALK.has(subject) ? 0 : share)));

const weightOf = (piece: string) => {
  if (!asks(piece)) return TELLS_ONLY;
  return piece.endsWith('?') ? 2 : 1;
};

/**
 * What a message is about, by the pieces of it that ask. A story around a question, or a joke, speaks of other things, and drowns it.
 * Each piece counts the more, the surer it is by itself: "what next" could be about anything.
 */
export const judgeAsked = (text: string): Likelihoods => {
  const whole = subjectLikelihoods(text);
  if (!asks(text)) return whole;
  const pieces = piecesOf(text).map((piece) => {
    const likely = subjectLikelihoods(piece);
    return { likely, weight: weightOf(piece) * surest(likely) };
  });
  const supported = [...whole].map(([subject, share]) => {
    const asked = pieces.reduce((sum, { likely, weight }) => sum + weight * likely.get(subject)!, 0);
    return { subject, share, asked: asked * Math.sqrt(share + FAINT) };
  });
  const total = supported.reduce((sum, { asked }) => sum + asked, 0);
  if (!total) return whole;
  return new Map(
    supported.map(({ subject, share, asked }) => [subject, (1 - PIECES) * share + (PIECES * asked) / total]),
  );
};
