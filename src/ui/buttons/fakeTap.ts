/** For tests of hasty fingers: what a tap at one place brings along. A press without it counts as made at leisure. */
export const fakeTap = () => ({
  nativeEvent: { pageX: 0, pageY: 0, timestamp: Date.now() },
  currentTarget: { getBoundingClientRect: () => ({ left: 0, right: 100, top: 0, bottom: 48 }) },
});
