import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { Tools } from '../frame/area';
import { notUnderstood, WHAT_I_AM } from './answers/about';
import { careFor } from './care';
import { inEnglish } from './offeredQuestions';
import { hear } from './question';
import { together } from './say';
import { answerBySubject } from './subjects';

type Said = Pick<AiCoachMessage, 'role' | 'sources'>;
type Reply = Pick<AiCoachMessage, 'content' | 'sources'>;

/** What the stand-in for an AI model says to a message, with all that it rests on. */
export const answerTo = (
  tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>,
  text: string,
  conversation: readonly Said[],
): Reply => {
  const question = hear(inEnglish(text));
  const medicines = tools.db.medications.list({ memberId: tools.member().id });
  const care = careFor(
    question,
    medicines.map(({ name }) => name),
  );
  const earlier = conversation.flatMap(({ sources }) => sources);
  const answer = care ?? answerBySubject({ ...tools, question, earlier }) ?? notUnderstood(text);
  const isFirst = !conversation.some(({ role }) => role === 'assistant');
  const said = isFirst ? [answer, WHAT_I_AM] : [answer];
  return { content: said.map((each) => each.text).join('\n\n'), sources: together(...said).facts };
};
