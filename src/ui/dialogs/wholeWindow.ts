import type { CSSProperties } from 'react';

/** For a browser's own dialog, which is else framed and no larger than what it holds. */
export const WHOLE_WINDOW: CSSProperties = {
  display: 'flex',
  width: '100%',
  maxWidth: 'none',
  height: '100%',
  maxHeight: 'none',
  padding: 0,
  border: 0,
};
