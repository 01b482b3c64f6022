import { withholdAnswer } from '../ai-coach/withholdAnswer';
import type { Event } from './habits';
import type { Life } from './life';

export type Question = { daysAgo: number; text: string; isWithheld?: true };

const ASKS_AT = 21.4;

/** The conversation with the AI coach on a day. */
export const askCoach = ({ person, phone, services }: Life, daysAgo: number): Event[] =>
  (person.questions ?? [])
    .filter((question) => question.daysAgo === daysAgo)
    .map(({ text, isWithheld }, index) => ({
      hour: ASKS_AT + index / 30,
      act: async () => {
        await phone.ask('POST', '/ai-coach/messages', { content: text, clientId: `${daysAgo}-${index}` });
        if (isWithheld) withholdAnswer(services.db, phone.memberId);
      },
    }));
