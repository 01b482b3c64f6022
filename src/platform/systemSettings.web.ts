import type { OpenSystemSettings } from './systemSettings';

// No page may open the browser's settings; the member finds them beside the address.
export const openSystemSettings: OpenSystemSettings = async () => {};
