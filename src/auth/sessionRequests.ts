import { fetchMe, logoutRequest, type Profile, type SignedInResponse } from '../api/auth';
import { withinTime } from '../lib/withinTime';

/** All tries of one question for the profile together. */
const PROFILE_WAIT_MS = 6000;

export const profileInTime = async (): Promise<Profile> => {
  const giveUp = new AbortController();
  try {
    return await withinTime(PROFILE_WAIT_MS, fetchMe({ signal: giveUp.signal }));
  } finally {
    giveUp.abort();
  }
};

/** Nobody will ever use this session, and the member would find it among their phones. */
export const endUnused = async ({ tokens }: SignedInResponse) => {
  await logoutRequest(tokens.refreshToken).catch(() => {});
};
