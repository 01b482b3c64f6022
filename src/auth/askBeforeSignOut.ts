/** Gives whether it asks the member. If so, it calls `goOn` once nothing would be lost any more. */
type Question = (goOn: () => void) => boolean;

const questions = new Set<Question>();

/** For what a sign-out would take away from the member, who may have left it on another tab. */
export const askBeforeSignOut = (question: Question) => {
  questions.add(question);
  return () => {
    questions.delete(question);
  };
};

/** Gives whether the member is asked first. */
export const signOutUnlessAsked = (signOut: () => void): boolean => {
  const isAsked = [...questions].some((ask) => ask(() => signOutUnlessAsked(signOut)));
  if (!isAsked) signOut();
  return isAsked;
};
