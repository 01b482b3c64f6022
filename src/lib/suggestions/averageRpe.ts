import { meanOf } from '../meanOf';
import { roundToTenths } from '../roundToTenths';

/** How hard a workout was by its own sets, from 1 to 10; null where none says so. */
export const averageRpe = (setLogs: readonly { isWarmup: boolean; rpe: number | null }[]) => {
  const efforts = setLogs.flatMap(({ isWarmup, rpe }) => (isWarmup || rpe === null ? [] : [rpe]));
  return efforts.length ? roundToTenths(meanOf(efforts)) : null;
};
