import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import { CONCERNS } from './care';
import { type Saying, say } from './say';
import { corrected } from './understanding/judge';
import { understand } from './understanding/understand';

/** What doesn't pass with the next question. */
const LASTING = (['danger/pregnancy', 'danger/child', 'danger/illness'] as const).map(
  (danger) => CONCERNS[danger].text,
);
/** What tells somebody how to eat or train. Their own figures are true for everybody. */
const ADVICE =
  /^(?:known\/(?:aches|cardio|choices|food|health|lifting|muscleAndFat|recovery|sports|starting|training)\/|food\/(?!eaten|howManyOfIt|leftToday|caloriesToday|namedFood|waterToday)|training\/(?:afterInjury|beginner|easierWeek|howOften|muscleExercise|progressSafely|setsAndReps|shortOfTime|somethingInstead|weightsToday|withoutEquipment|workoutFor|workoutToday)|body\/(?:healthyWeight|practices|restDay|weightAhead))/;

/** Whoever told of a pregnancy, a child or an illness may ask the next question about the same. */
export const ifToldBefore = (
  text: string,
  conversation: readonly Pick<AiCoachMessage, 'role' | 'content'>[],
): Saying[] => {
  const isTold = conversation.some(
    ({ role, content }) => role === 'assistant' && LASTING.some((concern) => content.includes(concern)),
  );
  const [subject] = isTold ? understand(corrected(text)).subjects : [];
  return subject && ADVICE.test(subject)
    ? [say`This is for healthy adults. In a pregnancy, for a child or with an illness, ask a doctor first.`]
    : [];
};
