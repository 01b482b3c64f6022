import type { TicketStatus } from '../../../src/api/help/supportTickets';
import { notFound } from '../../frame/httpErrors';
import type { Services } from '../../frame/services';
import type { StoredTicket } from '../../store/support';
import { writeAsSupport } from './writeAsSupport';

type Said = { answer?: string; status?: TicketStatus; outcome?: NonNullable<StoredTicket['outcome']> };

/** What a support team does with a ticket. An outcome is for complaints, and closes them. */
export const answerTicket = (
  services: Pick<Services, 'db' | 'clock'>,
  own: Pick<StoredTicket, 'memberId' | 'id'>,
  { answer, status, outcome }: Said,
) => {
  const { db, clock } = services;
  const ticket = db.supportTickets.find(own);
  if (!ticket || (outcome && !ticket.reference)) throw notFound("We couldn't find that complaint.");
  db.transaction(() => {
    const next = outcome ? 'closed' : status;
    const isClosed = next === 'closed' && ticket.reference !== null;
    db.supportTickets.update(own, {
      status: next,
      outcome,
      closedAt: isClosed ? clock.now().toISOString() : undefined,
    });
    if (answer) writeAsSupport(services, ticket, answer);
  });
};
