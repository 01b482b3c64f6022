import { newId } from '../../../lib/newId';
import { keyValueStore } from '../../../platform/keyValueStore';

const KEY = 'quvera.healthConnect.member';
const SYNC_KEY = 'quvera.healthConnect.lastSync';

let signedIn: string | null = null;

/**
 * Whose connection this is. What the phone allows, it allows the app, whoever is signed in, and takes it away only
 * when the app's process ends; so neither says whether this member's account may have the readings.
 */
export const connectedMember = {
  signedIn: () => signedIn,
  isSignedIn: async () => signedIn !== null && (await keyValueStore.get(KEY)) === signedIn,
  /** Whether this phone reads for another member than this one. */
  isAnother: async (memberId: string | null) => ![null, memberId].includes(await keyValueStore.get(KEY)),
  connect: (memberId: string) => keyValueStore.set(KEY, memberId),
  disconnect: () => keyValueStore.remove(KEY),
};

/**
 * When this phone last sent what it holds. The server's time for the device says less: another phone may have sent its
 * own, or the member has typed something in.
 */
export const lastSync = {
  time: async () => {
    const [memberId, time] = ((await keyValueStore.get(SYNC_KEY)) ?? '').split(' ');
    return memberId === signedIn && time ? time : null;
  },
  keep: (memberId: string, time: Date) => keyValueStore.set(SYNC_KEY, `${memberId} ${time.toISOString()}`),
};

const phoneKey = (memberId: string) => `quvera.healthConnect.phone.${memberId}`;

/** What the server tells this phone from the member's others by. For the next member it has another name. */
export const thisPhone = async () => {
  if (!signedIn) return undefined;
  const key = phoneKey(signedIn);
  const known = await keyValueStore.get(key);
  if (known) return known;
  const made = newId();
  await keyValueStore.set(key, made);
  return made;
};

export const keepHealthConnectFor = async (memberId: string) => {
  signedIn = memberId;
};

export const leaveHealthConnect = async () => {
  signedIn = null;
};

export const eraseHealthConnection = async (memberId: string) => {
  if ((await keyValueStore.get(KEY)) === memberId) await keyValueStore.remove(KEY);
  if ((await keyValueStore.get(SYNC_KEY))?.startsWith(`${memberId} `)) await keyValueStore.remove(SYNC_KEY);
  await keyValueStore.remove(phoneKey(memberId));
};
