import type { SecureStore } from '../platform/secureStore';

/** Before one thing on the phone that is a member's own is read or written: another member's is gone by then. */
export const claimStored = async (store: SecureStore, key: string, ownerKey: string, memberId: string) => {
  const owner = await store.get(ownerKey);
  if (owner === memberId) return;
  // What was kept before there was a name is that of the member who finds it.
  if (owner !== null) await store.remove(key);
  await store.set(ownerKey, memberId);
};
