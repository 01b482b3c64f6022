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

/** Answers what the member has written since somebody last looked. */
export const catchUpTickets = (services: Services, memberId: string) => {
  const { db, clock } = services;
  for (const ticket of db.supportTickets.byLatest(memberId)) {
    const at = addMinutes(new Date(ticket.latestAt), MINUTES_TO_ANSWER);
    if (ticket.latestBy !== 'user' || at > clock.now()) continue;
    const answer = automaticAnswer(`${ticket.subject}\n${ticket.latestText}`);
    db.transaction(() => writeAsSupport(services, ticket, answer, 'automatic', at));
  }
};
