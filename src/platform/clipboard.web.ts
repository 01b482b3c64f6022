import type { CopyText } from './clipboard';

export const copyText: CopyText = (text) => navigator.clipboard.writeText(text);
