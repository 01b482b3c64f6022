import { clearOwnedDraft, type DraftOwner, readOwnedDraft, writeOwnedDraft } from '../../../auth/drafts';
import { trimmedOrNull } from '../../../lib/trimmedOrNull';

/** A typed message that the server may not have. */
export type AiCoachDraft = { text: string; clientId: string; savedAt: string };

/** It stays the same when a message is sent again, by which the server knows it. */
export const newClientId = (now: number, random = Math.random()) =>
  `${now.toString(36)}-${random.toString(36).slice(2, 10)}`;

export const loadDraft = async (owner: DraftOwner): Promise<AiCoachDraft | null> => {
  const stored = (await readOwnedDraft('aiCoach', owner)) as Partial<AiCoachDraft> | null;
  const [text, clientId, savedAt] = [stored?.text, stored?.clientId, stored?.savedAt].map(trimmedOrNull);
  return text && clientId && savedAt ? { text, clientId, savedAt } : null;
};

export const saveDraft = (owner: DraftOwner, draft: AiCoachDraft) => writeOwnedDraft('aiCoach', owner, draft);

export const clearDraft = (owner: DraftOwner) => clearOwnedDraft('aiCoach', owner);
