import { claimStored } from '../../../../auth/claimStored';
import { createSerialQueue } from '../../../../lib/createSerialQueue';
import { type SecureStore, secureStore } from '../../../../platform/secureStore';

const DRAFT = 'onboardingWizardDraft';
const OWNER = 'onboardingWizardDraftOwner';

const ignore = () => undefined;

/**
 * The answers of a wizard that isn't finished, on a phone that several members may use. They hold health
 * data, so every operation waits its turn: an older text can neither land on a newer one nor come back
 * after it was deleted.
 */
export const createWizardDraft = (store: SecureStore) => {
  const queue = createSerialQueue();
  let waitingWrite: { memberId: string; text: string } | null = null;
  let owner: string | null = null;

  const enqueue = <T>(operation: () => Promise<T>): Promise<T> => {
    waitingWrite = null;
    return queue(operation);
  };

  const claim = async (memberId: string) => {
    if (owner !== memberId) await claimStored(store, DRAFT, OWNER, memberId);
    owner = memberId;
  };

  return {
    read: (memberId: string): Promise<string | null> =>
      enqueue(async () => {
        await claim(memberId);
        return store.get(DRAFT);
      }),

    /** Nobody waits for it. A newer text takes the place of one that still waits for its turn. */
    write: (memberId: string, text: string): void => {
      if (waitingWrite) {
        Object.assign(waitingWrite, { memberId, text });
        return;
      }
      const newest = { memberId, text };
      enqueue(async () => {
        if (waitingWrite === newest) waitingWrite = null;
        await claim(newest.memberId);
        await store.set(DRAFT, newest.text);
      }).catch(ignore);
      waitingWrite = newest;
    },

    /** Ends when nothing is left on the phone. */
    clear: (): Promise<void> => enqueue(() => store.remove(DRAFT)).catch(ignore),

    /** For a member who has finished, perhaps on another phone, or whose account is gone. Fails if something is left. */
    clearFor: (memberId: string): Promise<void> =>
      enqueue(async () => {
        const named = await store.get(OWNER);
        if (named === null || named === memberId) await store.remove(DRAFT);
      }),
  };
};

export type WizardDraft = ReturnType<typeof createWizardDraft>;

export const wizardDraft = createWizardDraft(secureStore);
