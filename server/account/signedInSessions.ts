import type { SignedInSession } from '../../src/api/account/signedInSessions';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';

/** "This device" is the one whose access token the request carries; the app's refresh token adds nothing. */
export const signedInSessions = area('/users/me/sessions', (services) => {
  const { get, post, del, member, sessionId, db, clock } = services;

  get('/', () => {
    const current = sessionId();
    const items = db.sessions
      .live(member().id, clock.worldTime().toISOString())
      .map(({ id, userAgent, createdAt }) => ({ id, current: id === current, userAgent, createdAt }));
    return { items: items satisfies SignedInSession[] };
  });

  del('/:sessionId', ({ params }) => {
    if (!db.sessions.remove({ id: params.sessionId, memberId: member().id })) throw notFound();
  });

  post('/revoke-others', () => {
    db.sessions.removeOthers(member().id, sessionId());
  });
});
