import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { SupportTicket, TicketInput, TicketMessage } from '../../src/api/help/supportTickets';
import { monthsLater } from '../../src/lib/dates/months';
import { TICKET_CATEGORIES } from '../../src/lib/help/ticketCategories';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { memberCalendar } from '../frame/memberCalendar';
import { type BodyOf, text } from '../frame/schemas';
import { newShortCode } from '../frame/shortCode';
import type { StoredTicket } from '../store/support';
import { catchUpTickets } from './tickets/catchUpTickets';
import { ticketLink } from './tickets/writeAsSupport';

const written = (most: number, tooLong: string) => v.pipe(text(most, tooLong), v.trim(), v.nonEmpty());

const newTicket = v.object({
  category: v.picklist(TICKET_CATEGORIES),
  subject: written(
    MAX_TEXT_LENGTH.ticketSubject,
    `A subject has at most ${MAX_TEXT_LENGTH.ticketSubject} characters.`,
  ),
  message: written(
    MAX_TEXT_LENGTH.ticketMessage,
    `A message has at most ${MAX_TEXT_LENGTH.ticketMessage.toLocaleString('en')} characters.`,
  ),
}) satisfies BodyOf<TicketInput>;
const reply = v.object({
  body: written(MAX_TEXT_LENGTH.ticketMessage, 'This message is too long. Please send it in parts.'),
});

const shown = ({ reference, dueAt, closedAt, outcome, ...ticket }: StoredTicket): SupportTicket => {
  const { id, category, subject, message, status, createdAt } = ticket;
  const complaint = reference === null ? undefined : { reference, dueAt, closedAt, outcome };
  return { id, category, subject, message, status, createdAt, ...(complaint && { complaint }) };
};

const isOver = ({ status }: StoredTicket) => status === 'resolved' || status === 'closed';

export const supportTickets = area('/support/tickets', (tools) => {
  const { get, post, member, today, db, clock } = tools;

  const ticketOf = (id: string) => {
    const memberId = member().id;
    catchUpTickets(tools, memberId);
    const ticket = db.supportTickets.find({ memberId, id });
    if (!ticket) throw notFound("We couldn't find that ticket.");
    return ticket;
  };

  get('/', () => {
    catchUpTickets(tools, member().id);
    return { items: db.supportTickets.byLatest(member().id).map(shown) };
  });

  post('/', { body: newTicket }, ({ body }) => {
    const memberId = member().id;
    const isComplaint = body.category === 'complaint';
    // A complaint that still runs is the same however late it is sent again: it has one reference.
    const again = isComplaint && db.supportTickets.list({ memberId, ...body }).find((each) => !isOver(each));
    if (again) return shown(again);
    const id = randomUUID();
    db.supportTickets.insert({
      id,
      memberId,
      ...body,
      status: 'open',
      createdAt: clock.now().toISOString(),
      reference: isComplaint ? `C-${newShortCode(6)}` : null,
      dueAt: isComplaint ? memberCalendar(member()).noonOf(monthsLater(today(member()), 1)) : null,
    });
    return shown(ticketOf(id));
  });

  get('/:ticketId', ({ params }) => {
    const ticket = ticketOf(params.ticketId);
    const { id: ticketId, memberId } = ticket;
    // What has been read is no news.
    db.notifications.remove({ memberId, deepLink: ticketLink(ticketId), readAt: null });
    const messages = db.supportMessages.list({ memberId, ticketId }).map(
      ({ id, body, createdAt, sender }): TicketMessage => ({
        id,
        body,
        createdAt,
        sender: sender === 'user' ? 'user' : 'support',
      }),
    );
    return { ticket: shown(ticket), messages };
  });

  post('/:ticketId/messages', { body: reply }, ({ params, body: { body } }) => {
    const ticket = ticketOf(params.ticketId);
    const { id: ticketId, memberId, outcome } = ticket;
    db.transaction(() => {
      db.supportMessages.insert({
        id: randomUUID(),
        memberId,
        ticketId,
        sender: 'user',
        body,
        createdAt: clock.now().toISOString(),
      });
      if (isOver(ticket) && !outcome) {
        db.supportTickets.update({ memberId, id: ticketId }, { status: 'open', closedAt: null });
      }
    });
  });
});
