import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { HealthConnection } from '../../src/api/health/healthConnections';
import type { HealthProvider } from '../../src/lib/health/healthProviders';
import { area } from '../frame/area';
import { notFound } from '../frame/httpErrors';
import { type BodyOf, listOf, text } from '../frame/schemas';
import { healthProvider } from './devices';

const consent = v.object({
  provider: healthProvider,
  scopes: listOf(text(100), 100),
}) satisfies BodyOf<Pick<HealthConnection, 'provider' | 'scopes'>>;

export const healthConnections = area('/health-connections', ({ get, post, del, member, db }) => {
  /** A device through which nothing comes any more must say so, whatever it said before. */
  const showOnDevices = (provider: HealthProvider, isConnected: boolean) => {
    const memberId = member().id;
    for (const { id, status, lastError } of db.devices.list({ memberId, provider })) {
      const device = { memberId, id };
      if (!isConnected) db.devices.update(device, { status: 'disconnected' });
      else if (status === 'disconnected') {
        db.devices.update(device, { status: lastError ? 'error' : 'paired' });
      }
    }
  };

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
    showOnDevices(body.provider, true);
    return connection;
  });

  del('/:connectionId', ({ params }) => {
    const own = { memberId: member().id, id: params.connectionId };
    const connection = db.healthConnections.find(own);
    if (!connection) throw notFound();
    db.healthConnections.update(own, { status: 'revoked' });
    showOnDevices(connection.provider, false);
  });
});
