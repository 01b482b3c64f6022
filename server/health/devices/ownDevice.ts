import type { Device } from '../../../src/api/health/devices';
import { notFound } from '../../frame/httpErrors';
import type { Db } from '../../store/database';
import type { StoredDevice } from '../../store/devices';

export const ownDevice = (db: Db, memberId: string, id: string) => {
  const device = db.devices.find({ memberId, id, isRemoved: false });
  if (!device) throw notFound("We couldn't find that device.");
  return device;
};

export const shownDevice = ({ memberId, latestRun, isRemoved, ...shown }: StoredDevice): Device => shown;
