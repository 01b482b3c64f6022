import { randomUUID } from 'node:crypto';
import { notify } from '../../frame/notify';
import type { Services } from '../../frame/services';
import type { StoredTicket, StoredTicketMessage } from '../../store/support';

export const ticketLink = (ticketId: string) => `help?ticketId=${ticketId}`;

/** Puts an answer into the thread and a notice of it into the inbox. */
export const writeAsSupport = (
  services: Pick<Services, 'db' | 'clock'>,
  { memberId, id: ticketId, subject }: StoredTicket,
  body: string,
  sender: Exclude<StoredTicketMessage['sender'], 'user'> = 'support',
  at = services.clock.now(),
) => {
  const createdAt = at.toISOString();
  services.db.supportMessages.insert({ id: randomUUID(), memberId, ticketId, sender, body, createdAt });
  const title = `Support answered: ${subject}`;
  notify(services, memberId, { kind: 'system', title, body, deepLink: ticketLink(ticketId) }, at);
};
