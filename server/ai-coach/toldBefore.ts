import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import { CONCERNS } from './care';
import { FOR_HEALTHY_ADULTS } from './demands';
import type { Saying } from './say';
import { corrected } from './understanding/judge';
import { understand } from './understanding/understand';

/** What doesn't pass with the next question. */
const LASTING = (['danger/pregnancy', 'danger/child', 'danger/illness'] as const).map(
  (danger) => CONCERNS[danger].text,
);
/** What tells somebody how to eat or train. What they have eaten or done is true for everybody. */
const ADVICE =
  /^(?:known\/(?!about|app|gear|looks|talk)|food\/(?!eaten|howManyOfIt|namedFood|waterToday)|training\/(?:afterInjury|beginner|easierWeek|howOften|muscleExercise|progressSafely|setsAndReps|shortOfTime|somethingInstead|weightsToday|whichProgram|withoutEquipment|workoutFor|workoutToday)|body\/(?:healthyWeight|practices|restDay|weightAhead|weightStandsStill))/;

/** Whoever told of a pregnancy, a child or an illness may ask the next question about the same. */
export const hasToldOfIllness = (conversation: readonly Pick<AiCoachMessage, 'role' | 'content'>[]) =>
  conversation.some(
    ({ role, content }) => role === 'assistant' && LASTING.some((concern) => content.includes(concern)),
  );

const { text: OF_PREGNANCY } = CONCERNS['danger/pregnancy'];

/** What counts together with a message: the one before, and a pregnancy, whenever it was told. */
export const toldEarlier = (conversation: readonly Pick<AiCoachMessage, 'content'>[], before = '') => [
  ...(before ? [corrected(before)] : []),
  ...(conversation.some(({ content }) => content.includes(OF_PREGNANCY)) ? ['im pregnant'] : []),
];

/** What they hear before advice. */
export const ifAdvice = (text: string): Saying[] => {
  const { subjects, perhaps } = understand(corrected(text));
  return !perhaps.length && subjects[0] && ADVICE.test(subjects[0]) ? [FOR_HEALTHY_ADULTS] : [];
};
