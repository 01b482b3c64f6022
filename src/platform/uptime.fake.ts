import type { Uptime } from './uptime';

let awake: number | null = null;

export const uptime: Uptime = () => awake;

export const setUptime = (milliseconds: number | null) => {
  awake = milliseconds;
};
