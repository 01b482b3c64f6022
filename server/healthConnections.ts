import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { DeviceStatus } from '../src/api/devices';
import type { HealthConnection } from '../src/api/healthConnections';
import type { HealthProvider } from '../src/lib/healthProviders';
import { healthProvider } from './devices';
import { area } from './frame/area';
import { notFound } from './frame/failures';

const consent = v.object({
  provider: healthProvider,
  scopes: v.pipe(v.array(v.pipe(v.string(), v.maxLength(100))), v.maxLength(100)),
});

export const healthConnections = area('/health-connections', ({ get, post, del, member, db }) => {
  /** A device through which nothing comes any more must not say that it is connected. */
  const changeDevices = (provider: HealthProvider, from: DeviceStatus, status: DeviceStatus) =>
    db.devices.update({ memberId: member().id, provider, status: from }, { status });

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
    changeDevices(body.provider, 'disconnected', 'paired');
    return connection;
  });

  del('/:connectionId', ({ params }) => {
    const own = { memberId: member().id, id: params.connectionId };
    const connection = db.healthConnections.find(own);
    if (!connection) throw notFound();
    db.healthConnections.update(own, { status: 'revoked' });
    changeDevices(connection.provider, 'paired', 'disconnected');
  });
});
