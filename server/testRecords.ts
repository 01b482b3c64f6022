import type { DataExport } from '../src/api/dataExports';
import type { Services } from './frame/services';
import { notify } from './notify';
import { beginSharing } from './sharing';

/** A member who asks as the app does; a refused request fails the test. */
export type Owner = {
  id: string;
  services: Services;
  ask: <Data>(method: string, path: string, body?: object) => Promise<Data>;
};
type Ids = Record<string, string>;

/**
 * How a member comes by a record of each kind: the path that names it, and what gives its id. `above` holds the
 * ids that stand before it in the path.
 */
export const RECORDS: Record<string, (owner: Owner, above: Ids) => string | Promise<string>> = {
  '/coaching/professionals/:professionalId': ({ id, services }) => {
    beginSharing(services.db, id, { professionalId: 'coach', professionalFullName: 'Ravi Rao' });
    return 'coach';
  },
  '/notifications/:notificationId': ({ id, services }) =>
    notify(services, id, { kind: 'system', title: 'Welcome', body: 'Good to see you.' }),
  '/users/me/exports/:exportId': async ({ ask }) => (await ask<DataExport>('POST', '/users/me/exports')).id,
  '/users/me/sessions/:sessionId': ({ id, services }) => {
    services.sessions.start(id, 'A tablet');
    return services.db.sessions.list({ memberId: id }).at(-1)!.id;
  },
};

type Input = { body?: object; query?: string };

/** What a request must carry for its owner to succeed, where an empty one won't do. */
export const INPUTS: Record<string, (owner: Owner) => Input | Promise<Input>> = {
  'PATCH /coaching/professionals/:professionalId/sharing': () => ({ body: { steps: false } }),
  'DELETE /devices/push-token': async ({ ask }) => {
    await ask('POST', '/devices/push-token', { token: 'phone', platform: 'android' });
    return { body: { token: 'phone' } };
  },
};

/** Here the id is one of the catalogue that all members share, so that others may be answered too. */
export const SHARED_ROUTES: string[] = [];
