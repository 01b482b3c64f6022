declare module 'scheduler' {
  /** React's steps last as long as one frame at this rate. */
  export const unstable_forceFrameRate: (framesPerSecond: number) => void;
}
