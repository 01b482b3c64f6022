import { queryOptions } from '@tanstack/react-query';
import type { TicketCategory } from '../../lib/help/ticketCategories';
import { apiClient } from '../http/client';
import { path } from '../http/path';

export type TicketStatus = 'open' | 'in_progress' | 'resolved' | 'closed';

export type Complaint = {
  /** Quoted by the member. */
  reference: string;
  dueAt?: string | null;
  closedAt?: string | null;
  outcome?: 'upheld' | 'partly_upheld' | 'not_upheld' | null;
};

export type SupportTicket = {
  id: string;
  category: TicketCategory;
  subject: string;
  message: string;
  status: TicketStatus;
  createdAt: string;
  /** Only on a ticket of the category "complaint". */
  complaint?: Complaint | null;
};

export type TicketMessage = { id: string; body: string; createdAt: string; sender: 'user' | 'support' };

export type TicketInput = { category: TicketCategory; subject: string; message: string };

export const createTicket = async (ticket: TicketInput) =>
  (await apiClient.postOnce<SupportTicket>('/support/tickets', ticket)).data;

export const fetchMyTickets = async () =>
  (await apiClient.get<{ items: SupportTicket[] }>('/support/tickets')).data.items;

/** `messages` leaves out the ticket's own message, which opened the thread. */
export const fetchTicketDetail = async (ticketId: string) =>
  (
    await apiClient.get<{ ticket: SupportTicket; messages: TicketMessage[] }>(
      path`/support/tickets/${ticketId}`,
    )
  ).data;

export const sendTicketMessage = async (ticketId: string, message: { body: string }) => {
  await apiClient.postOnce(path`/support/tickets/${ticketId}/messages`, message);
};

export const myTicketsQuery = () =>
  queryOptions({ queryKey: ['support', 'tickets'], queryFn: fetchMyTickets });

/** Asked again while the thread is open, so that a reply shows without the member doing anything. */
export const ticketDetailQuery = (ticketId: string) =>
  queryOptions({
    queryKey: ['support-ticket-detail', ticketId],
    queryFn: () => fetchTicketDetail(ticketId),
    refetchInterval: 8_000,
  });
