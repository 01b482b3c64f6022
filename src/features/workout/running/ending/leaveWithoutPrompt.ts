/** Runs a navigation that the leave guard, which reads the flag, lets go ahead without a question. */
export const leaveWithoutPrompt = (flag: { current: boolean }, navigate: () => void) => {
  flag.current = true;
  try {
    navigate();
  } finally {
    flag.current = false;
  }
};
