import type { SecureStore } from '../platform/secureStore';

/**
 * Removes what the phone holds under a key if it is another member's, and marks the key as this member's. To be called before
 * the key is read or written.
 */
export const claimStored = async (store: SecureStore, key: string, ownerKey: string, memberId: string) => {
  const owner = await store.get(ownerKey);
  if (owner === memberId) return;
  // What was kept before there was a name is that of the member who finds it.
  if (owner !== null) await store.remove(key);
  await store.set(ownerKey, memberId);
};
