import { addMinutes } from '../../frame/clock';
import type { Services } from '../../frame/services';
import { fittingArticles } from '../articleSearch';
import { writeAsSupport } from './writeAsSupport';

/** Nobody reads tickets here: says so, and names what may help all the same. */
const automaticAnswer = (question: string) => {
  const titles = fittingArticles(question).map(({ title }) => `• ${title}`);
  return [
    "This is an automatic answer: nobody reads tickets on this server, so don't wait for a person.",
    titles.length
      ? `These articles under Help & Support may answer your question:\n${titles.join('\n')}`
      : 'You can search all help articles under Help & Support.',
  ].join('\n\n');
};

const MINUTES_TO_ANSWER = 3 / 60;
/** Each takes a while, and nobody else is answered meanwhile. The next look answers the others. */
const MOST_AT_ONCE = 3;

/** Answers what the member has written since somebody last looked. */
export const catchUpTickets = (services: Services, memberId: string) => {
  const { db, clock } = services;
  const until = addMinutes(clock.now(), -MINUTES_TO_ANSWER).toISOString();
  for (const ticket of db.supportTickets.unanswered(memberId, until, MOST_AT_ONCE)) {
    const answer = automaticAnswer(`${ticket.subject}\n${ticket.latestText}`);
    const at = addMinutes(new Date(ticket.latestAt), MINUTES_TO_ANSWER);
    db.transaction(() => writeAsSupport(services, ticket, answer, 'automatic', at));
  }
};
