import { area } from '../frame/area';
import { coachingOf } from '../training/coachingStatus';

export const relationships = area('/coaching', ({ get, notBuilt, member, db }) => {
  get('/relationships/status', () => ({ relationships: coachingOf(db, member().id) }));
  notBuilt('POST', '/relationships/request');
  notBuilt('POST', '/relationships/:relationshipId/cancel');
  notBuilt('POST', '/relationships/:relationshipId/change-request');
  notBuilt('GET', '/team');
});
