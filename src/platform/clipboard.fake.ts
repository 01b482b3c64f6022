import type { CopyText } from './clipboard';

let copied: string | null = null;

export const copyText: CopyText = async (text) => {
  copied = text;
};

/** What the clipboard holds. */
export const copiedText = () => copied;

export const resetClipboard = () => {
  copied = null;
};
