import { keyValueStore } from '../../../platform/keyValueStore';

const KEY = 'quvera.healthConnect.member';

let signedIn: string | null = null;

/**
 * Whose connection this is. What the phone allows, it allows the app, whoever is signed in, and takes it away only
 * when the app's process ends; so neither says whether this member's account may have the readings.
 */
export const connectedMember = {
  signedIn: () => signedIn,
  isSignedIn: async () => signedIn !== null && (await keyValueStore.get(KEY)) === signedIn,
  connect: (memberId: string) => keyValueStore.set(KEY, memberId),
  disconnect: () => keyValueStore.remove(KEY),
};

export const keepHealthConnectFor = async (memberId: string) => {
  signedIn = memberId;
};

export const leaveHealthConnect = async () => {
  signedIn = null;
};

export const eraseHealthConnection = async (memberId: string) => {
  if ((await keyValueStore.get(KEY)) === memberId) await keyValueStore.remove(KEY);
};
