import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { Tools } from '../frame/area';
import { notUnderstood, WHAT_I_AM } from './answers/about';
import { byPreferences, saysWhatToLeaveOut } from './answers/profile';
import type { Asker } from './asker';
import { CONCERNS } from './care';
import { callsForHelp } from './helplines';
import { inEnglish } from './offeredQuestions';
import { hear } from './question';
import { type Fact, type Saying, together } from './say';
import { SUBJECTS } from './subjects';
import { understand } from './understanding/understand';
import { untilAllIsWell } from './untilAllIsWell';

type Said = Pick<AiCoachMessage, 'role' | 'sources'>;
type Reply = Pick<AiCoachMessage, 'content' | 'sources'>;

/** What sounds like a question about a food may be about none that is known: then the next subject has its turn. */
const answerBySubject = (asker: Asker, latest: readonly Fact[]): Saying | undefined => {
  const { text } = asker.question;
  const medicines = asker.db.medications.list({ memberId: asker.member().id }).map(({ name }) => name);
  const { danger, subjects, several } = understand(text, medicines);
  const care = danger ? CONCERNS[danger].answer : untilAllIsWell(latest, text);
  if (care) return care;
  if (/^food|justTelling/.test(subjects[0] ?? '') && saysWhatToLeaveOut(text)) return byPreferences(asker);
  if (several.length > 1) return together(...several.map((subject) => SUBJECTS[subject](asker)));
  for (const subject of subjects) {
    const saying = SUBJECTS[subject](asker);
    if (saying) return saying;
  }
  return undefined;
};

/** What the stand-in for an AI model says to a message, with all that it rests on. */
export const answerTo = (
  tools: Pick<Tools, 'db' | 'clock' | 'member' | 'today'>,
  text: string,
  conversation: readonly Said[],
): Reply => {
  const earlier = conversation.flatMap(({ sources }) => sources);
  const latest = conversation.findLast(({ role }) => role === 'assistant');
  const asker = { ...tools, question: hear(inEnglish(text)), earlier };
  const answer = answerBySubject(asker, latest?.sources ?? []) ?? notUnderstood(text);
  // A number to call stands first and alone: who answers is told with the next answer.
  const isIntroduced = conversation.some(
    ({ role, sources }) => role === 'assistant' && !callsForHelp(sources),
  );
  const said = isIntroduced || callsForHelp(answer.facts) ? [answer] : [WHAT_I_AM, answer];
  return { content: said.map((each) => each.text).join('\n\n'), sources: together(...said).facts };
};
