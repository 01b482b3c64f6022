import type { ShareText } from './share';

export const shareText: ShareText = async (text) => {
  if ('share' in navigator) {
    try {
      await navigator.share({ text });
      return 'done';
    } catch (failure) {
      if (failure instanceof DOMException && failure.name === 'AbortError') return 'done';
      // Some browsers have the sheet but refuse to open it; the clipboard is left.
    }
  }
  await navigator.clipboard.writeText(text);
  return 'copied';
};
