import * as v from 'valibot';
import type { DeviceSyncStatus, DeviceWorkout } from '../../src/api/health/deviceSync';
import type { Device } from '../../src/api/health/devices';
import { addDays } from '../../src/lib/dates/calendarDates';
import { area } from '../frame/area';
import { memberCalendar } from '../frame/memberCalendar';
import { queryInteger } from '../frame/schemas';
import { dataStreams } from './devices/dataStreams';
import { deviceBatch } from './devices/deviceBatch';
import { ownDevice, shownDevice } from './devices/ownDevice';
import { storeBatch } from './devices/storeBatch';

const lastDays = v.object({ days: v.optional(queryInteger(1, 366), '30') });

export const deviceSync = area('/devices', ({ get, post, member, sessionId, today, db, clock }) => {
  post('/:deviceId/sync', { body: deviceBatch }, ({ params, body }): Device => {
    const device = ownDevice(db, member().id, params.deviceId);
    const { dateAt } = memberCalendar(member());
    storeBatch(db, device, body, {
      at: clock.now().toISOString(),
      today: today(member()),
      sentBy: body.isTyped ? null : (body.phone ?? sessionId()),
      dateAt,
    });
    return shownDevice(ownDevice(db, device.memberId, device.id));
  });

  get('/sync-status', () => ({
    items: db.devices
      .list({ memberId: member().id, isRemoved: false })
      .map(({ id, name, lastSyncAt, permissions, latestRun }): DeviceSyncStatus => {
        return { device: { id, name, lastSyncAt, permissions }, latestRun };
      }),
  }));

  get('/streams', () => ({ items: dataStreams(db, member(), today(member())) }));

  get('/workouts', { query: lastDays }, ({ query }) => {
    const { startOf } = memberCalendar(member());
    const from = startOf(addDays(today(member()), 1 - query.days));
    return {
      items: db.deviceWorkouts.since(member().id, from).map(
        ({ deviceId, startedAt, endedAt, memberId, exerciseType, sentBy, ...shown }): DeviceWorkout => ({
          ...shown,
          id: `${deviceId} ${startedAt} ${shown.activity}`,
          startedAt,
          durationMin: (Date.parse(endedAt) - Date.parse(startedAt)) / 60_000,
        }),
      ),
    };
  });
});
