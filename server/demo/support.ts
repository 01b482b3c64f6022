import type { TicketInput, TicketStatus } from '../../src/api/help/supportTickets';
import { addMinutes } from '../frame/clock';
import { answerTicket } from '../help/tickets/answerTicket';
import { type Event, eventAgo } from './habits';
import type { Life } from './life';

/** Hours ago, what the member wrote, and what support answered within the hour. */
type Exchange = { hoursAgo: number; text: string; answer?: string; status?: TicketStatus };

/** The first text opens the ticket. */
export type Ticket = Omit<TicketInput, 'message'> & { said: [Exchange, ...Exchange[]] };

const MINUTES_TO_ANSWER = 40;

export const writeToSupport = (life: Life, daysAgo: number): Event[] => {
  const { person, phone, services, setTime } = life;
  const { memberId } = phone;
  return (person.tickets ?? []).flatMap(({ category, subject, said }) =>
    said.flatMap(({ hoursAgo, text, answer, status }, index) =>
      eventAgo(life, daysAgo, hoursAgo, async (start) => {
        const find = () => services.db.supportTickets.find({ memberId, subject })!;
        if (index) await phone.ask('POST', `/support/tickets/${find().id}/messages`, { body: text });
        else await phone.ask('POST', '/support/tickets', { category, subject, message: text });
        if (!answer) return;
        // At once, before the member looks into the inbox and is told that nobody reads tickets.
        setTime(addMinutes(start, MINUTES_TO_ANSWER));
        answerTicket(services, { memberId, id: find().id }, { answer, status });
      }),
    ),
  );
};
