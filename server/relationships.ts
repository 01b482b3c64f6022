import { area } from './frame/area';

export const relationships = area('/coaching', ({ notBuilt }) => {
  notBuilt('GET', '/relationships/status');
  notBuilt('POST', '/relationships/request');
  notBuilt('POST', '/relationships/:relationshipId/cancel');
  notBuilt('POST', '/relationships/:relationshipId/change-request');
  notBuilt('GET', '/team');
});
