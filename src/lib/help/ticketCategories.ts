export const TICKET_CATEGORIES = [
  'bug',
  'feature_request',
  'billing',
  'account',
  'other',
  'complaint',
] as const;

export type TicketCategory = (typeof TICKET_CATEGORIES)[number];
