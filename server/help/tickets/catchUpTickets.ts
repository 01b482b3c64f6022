import { minutesAfter } from '../../frame/clock';
import type { Services } from '../../frame/services';
import { automaticAnswer } from './automaticAnswer';
import { writeAsSupport } from './writeAsSupport';

const MINUTES_TO_ANSWER = 3 / 60;

/** Answers what the member has written since somebody last looked. */
export const catchUpTickets = (services: Services, memberId: string) => {
  const { db, clock } = services;
  for (const ticket of db.supportTickets.byLatest(memberId)) {
    const at = minutesAfter(new Date(ticket.latestAt), MINUTES_TO_ANSWER);
    if (ticket.latestBy !== 'user' || at > clock.now()) continue;
    const answer = automaticAnswer(`${ticket.subject}\n${ticket.latestText}`);
    db.transaction(() => writeAsSupport(services, ticket, answer, 'automatic', at));
  }
};
