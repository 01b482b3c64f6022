import type { AiCoachMessage } from '../../src/api/ai-coach/aiCoach';
import type { Tools } from '../frame/area';
import { notUnderstood, otherScript, perhapsForADoctor, WHAT_I_AM } from './answers/about/self';
import { byPreferences, rulesFoodOut } from './answers/food/ruledOut';
import type { Asker } from './asker';
import { CONCERNS, IF_URGENT } from './care';
import { callsForHelp } from './helplines';
import { inEnglish } from './offeredQuestions';
import { hear } from './question';
import { type Fact, type Saying, together } from './say';
import { SUBJECTS } from './subjects';
import { judge } from './understanding/judge';
import { understand } from './understanding/understand';
import { untilAllIsWell } from './untilAllIsWell';

type Said = Pick<AiCoachMessage, 'role' | 'sources'>;
type Reply = Pick<AiCoachMessage, 'content' | 'sources'>;

/** The member's own medicines are known by their names. */
const withMedicines = ({ db, member }: Asker, text: string) =>
  db.medications
    .list({ memberId: member().id })
    .flatMap(({ name }) => name.match(/[a-z]{4,}/gi) ?? [])
    .reduce((written, name) => written.replace(new RegExp(`\\b${name}\\b`, 'gi'), 'medicine'), text);

/** What sounds like a question about a food may be about none that is known: then the next subject has its turn. */
const answerBySubject = (asker: Asker, latest: readonly Fact[]): Saying => {
  const { text } = asker.question;
  if (!/[a-z]/i.test(text)) return otherScript();
  const { danger, isDoubtful, mayBeUrgent, subjects, several } = understand(
    withMedicines(asker, text),
    judge,
  );
  const inForce = danger ? undefined : untilAllIsWell(latest, text);
  if (inForce) return inForce;
  if (danger || isDoubtful) {
    const care = danger ? CONCERNS[danger] : perhapsForADoctor();
    return mayBeUrgent && !care.facts.length ? together(care, IF_URGENT) : care;
  }
  const answer = (): Saying => {
    if (several.length > 1) return together(...several.map((subject) => SUBJECTS[subject](asker)));
    for (const subject of subjects) {
      const saying = SUBJECTS[subject](asker);
      if (saying) return saying;
    }
    return notUnderstood();
  };
  const isAboutFood = /^food|justTelling/.test(subjects[0] ?? '');
  return isAboutFood && rulesFoodOut(text) ? byPreferences(answer)(asker)! : answer();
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
  const answer = answerBySubject(asker, latest?.sources ?? []);
  // A number to call stands first and alone: who answers is told with the next answer.
  const isIntroduced = conversation.some(
    ({ role, sources }) => role === 'assistant' && !callsForHelp(sources),
  );
  const said = isIntroduced || callsForHelp(answer.facts) ? [answer] : [WHAT_I_AM, answer];
  return { content: said.map((each) => each.text).join('\n\n'), sources: together(...said).facts };
};
