import type { Uptime } from './uptime';

export const uptime: Uptime = () => null;
