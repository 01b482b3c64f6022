import { area } from '../frame/area';

export const supportTickets = area('/support/tickets', ({ notBuilt }) => {
  notBuilt('GET', '/');
  notBuilt('POST', '/');
  notBuilt('GET', '/:ticketId');
  notBuilt('POST', '/:ticketId/messages');
});
