import {
  createTicket,
  fetchMyTickets,
  type SupportTicket,
  sendTicketMessage,
  type TicketInput,
} from '../../../api/help/supportTickets';

const isSame = (ticket: TicketInput, other: TicketInput) =>
  ticket.category === other.category && ticket.subject === other.subject && ticket.message === other.message;

/**
 * Sends the ticket that one form holds, as often as the member asks. An earlier try may have arrived with only its answer lost:
 * what was changed since then follows in its thread, so that nobody has two tickets, or two references, for one matter.
 */
export const createTicketSender = () => {
  let former: TicketInput | null = null;

  const findArrived = async (ticket: TicketInput) => {
    const sent = former;
    // Another category is another matter: a complaint has a date by which it must be resolved.
    if (!sent || isSame(sent, ticket) || sent.category !== ticket.category) return undefined;
    return (await fetchMyTickets()).find((each) => isSame(each, sent));
  };

  return async (ticket: TicketInput): Promise<SupportTicket> => {
    const arrived = await findArrived(ticket);
    if (!arrived) {
      former = ticket;
      return createTicket(ticket);
    }
    const { subject, message } = ticket;
    const changed = [subject !== arrived.subject && subject, message !== arrived.message && message];
    const body = changed.filter(Boolean).join('\n\n');
    await sendTicketMessage(arrived.id, { body });
    return arrived;
  };
};
