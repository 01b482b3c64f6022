import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { HealthConnection } from '../src/api/healthConnections';
import { healthProvider } from './devices';
import { area } from './frame/area';
import { notFound } from './frame/failures';

const consent = v.object({
  provider: healthProvider,
  scopes: v.pipe(v.array(v.pipe(v.string(), v.maxLength(100))), v.maxLength(100)),
});

export const healthConnections = area('/health-connections', ({ get, post, del, member, db }) => {
  get('/', () => ({
    items: db.healthConnections
      .list({ memberId: member().id })
      .map(({ memberId, ...shown }): HealthConnection => shown),
  }));

  /** There is one consent for each source; giving it again renews it. */
  post('/', { body: consent }, ({ body }): HealthConnection => {
    const memberId = member().id;
    const known = db.healthConnections.find({ memberId, provider: body.provider });
    const connection = { id: known?.id ?? randomUUID(), status: 'connected', ...body } as const;
    if (known) db.healthConnections.update({ memberId, id: known.id }, connection);
    else db.healthConnections.insert({ memberId, ...connection });
    return connection;
  });

  del('/:connectionId', ({ params }) => {
    const own = { memberId: member().id, id: params.connectionId };
    if (!db.healthConnections.find(own)) throw notFound();
    db.healthConnections.update(own, { status: 'revoked' });
  });
});
