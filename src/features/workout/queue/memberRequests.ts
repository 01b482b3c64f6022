import type { DrainOptions } from './drainQueue';

/**
 * The requests for one member's sets. After a change of member the phone's requests carry another's token: a
 * refusal then says nothing about the set, and counts as no answer.
 */
export const memberRequests = (
  requests: DrainOptions['api'],
  isSignedIn: () => boolean,
): DrainOptions['api'] => {
  const assertSignedIn = () => {
    if (!isSignedIn()) throw new Error('The member has signed out');
  };
  const guarded =
    <Values extends unknown[], Answer>(request: (...values: Values) => Promise<Answer>) =>
    async (...values: Values) => {
      assertSignedIn();
      try {
        return await request(...values);
      } catch (failure) {
        assertSignedIn();
        throw failure;
      }
    };
  return {
    fetchSession: guarded(requests.fetchSession),
    postSet: guarded(requests.postSet),
    patchSet: guarded(requests.patchSet),
    deleteSet: guarded(requests.deleteSet),
    patchProgress: guarded(requests.patchProgress),
  };
};
