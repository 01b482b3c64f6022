import type { OpenSystemSettings } from './systemSettings';

let visits = 0;

export const openSystemSettings: OpenSystemSettings = async () => {
  visits += 1;
};

export const settingsVisits = () => visits;
