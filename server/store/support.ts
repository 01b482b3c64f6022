import type { Complaint, SupportTicket } from '../../src/api/help/supportTickets';
import type { Sql } from './sql';

export type StoredTicket = Omit<SupportTicket, 'complaint'> & {
  memberId: string;
  /** Only complaints have one. */
  reference: string | null;
  dueAt: string | null;
  closedAt: string | null;
  outcome: NonNullable<Complaint['outcome']> | null;
};

export type StoredTicketMessage = {
  id: string;
  memberId: string;
  ticketId: string;
  sender: 'user' | 'support' | 'automatic';
  body: string;
  createdAt: string;
};

/** With what was said last; that may be the ticket's own message. */
type TicketWithLatest = StoredTicket & {
  latestAt: string;
  latestBy: StoredTicketMessage['sender'];
  latestText: string;
};

const WITH_LATEST = `
  SELECT ticket.*, coalesce(latest.created_at, ticket.created_at) AS latest_at,
    coalesce(sender, 'user') AS latest_by, coalesce(body, ticket.message) AS latest_text
  FROM support_tickets ticket LEFT JOIN support_messages latest
    ON number = (SELECT max(number) FROM support_messages WHERE ticket_id = ticket.id)
  WHERE ticket.member_id = ?`;

export const supportTables = (sql: Sql) => ({
  supportTickets: {
    ...sql.table<StoredTicket>('support_tickets'),
    /** Those in which something was said last come first. */
    byLatest: sql.all<TicketWithLatest>(`${WITH_LATEST} ORDER BY latest_at DESC, ticket.rowid DESC`),
    /** In which the member has had the last word since some moment or longer: the first few, the latest first. */
    unanswered: sql.all<TicketWithLatest>(`
      SELECT * FROM (${WITH_LATEST}) WHERE latest_by = 'user' AND latest_at <= ? ORDER BY latest_at DESC LIMIT ?`),
  },
  supportMessages: sql.table<StoredTicketMessage>('support_messages'),
});
