type Measured = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

/** For tests of hasty fingers: what a tap at one place brings along. A press without it counts as made at leisure. */
export const fakeTap = () => ({
  nativeEvent: { pageX: 20, pageY: 20, timestamp: Date.now() },
  currentTarget: { measure: (tell: Measured) => tell(0, 0, 100, 48, 0, 0) },
});
