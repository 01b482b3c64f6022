import { randomUUID } from 'node:crypto';
import * as v from 'valibot';
import type { Device, DeviceKind, DevicePermission, NewDevice } from '../../src/api/health/devices';
import { type HealthProvider, PROVIDER_LABEL } from '../../src/lib/health/healthProviders';
import { area } from '../frame/area';
import { HttpError } from '../frame/httpErrors';
import { type BodyOf, listOf, oneOf } from '../frame/schemas';
import { ownDevice, shownDevice } from './devices/ownDevice';

const permission = oneOf<DevicePermission>()(['steps', 'heart_rate', 'sleep', 'spo2', 'stress', 'workouts']);

export const healthProvider = v.picklist(Object.keys(PROVIDER_LABEL) as HealthProvider[]);

/** Also those that were removed: their readings stay, and each day is put together from all of them. */
const MOST_DEVICES = 50;

const permissions = v.pipe(
  listOf(permission, 100),
  v.transform((list) => [...new Set(list)]),
);

const newDevice = v.object({
  provider: healthProvider,
  kind: oneOf<DeviceKind>()(['watch', 'band', 'ring', 'scale', 'other']),
  name: v.pipe(
    v.string('Give the device a name.'),
    v.trim(),
    v.nonEmpty('Give the device a name.'),
    v.maxLength(100, 'Use at most 100 characters.'),
  ),
  permissions: v.optional(permissions),
}) satisfies BodyOf<NewDevice>;

export const devices = area('/devices', ({ get, post, patch, del, member, db }) => {
  get('/', () => ({
    items: db.devices.list({ memberId: member().id, isRemoved: false }).map(shownDevice),
  }));

  /** A second device for the same source would hold all its workouts a second time. */
  post('/', { body: newDevice }, ({ body }): Device => {
    const memberId = member().id;
    const { provider, name } = body;
    const known = db.devices.find({ memberId, provider, name });
    if (!known && db.devices.list({ memberId }).length >= MOST_DEVICES) {
      throw new HttpError(409, 'too_many_devices', `You can add ${MOST_DEVICES} devices at most.`);
    }
    const id = known?.id ?? randomUUID();
    if (known) {
      db.devices.update({ memberId, id }, { permissions: body.permissions, isRemoved: false });
    } else {
      const status = 'paired';
      db.devices.insert({
        id,
        memberId,
        status,
        isRemoved: false,
        permissions: [...permission.options],
        ...body,
      });
    }
    return shownDevice(ownDevice(db, memberId, id));
  });

  patch('/:deviceId', { body: v.object({ permissions }) }, ({ params, body }): Device => {
    const { id, memberId } = ownDevice(db, member().id, params.deviceId);
    db.devices.update({ memberId, id }, body);
    return shownDevice(ownDevice(db, memberId, id));
  });

  del('/:deviceId', ({ params }) => {
    const { id, memberId } = ownDevice(db, member().id, params.deviceId);
    db.devices.update({ memberId, id }, { isRemoved: true });
  });
});
