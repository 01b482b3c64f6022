import { BYTE_ORDER_MARK } from './byteOrderMark';
import { downloadFile } from './downloadFile';
import type { ShareCsv, ShareText } from './share';

/** "none" also where a browser has the sheet but refuses to open it. */
const openSheet = async (content: ShareData): Promise<'shared' | 'dismissed' | 'none'> => {
  if (!('share' in navigator)) return 'none';
  try {
    await navigator.share(content);
    return 'shared';
  } catch (failure) {
    return failure instanceof DOMException && failure.name === 'AbortError' ? 'dismissed' : 'none';
  }
};

export const shareText: ShareText = async (text) => {
  if ((await openSheet({ text })) !== 'none') return 'done';
  await navigator.clipboard.writeText(text);
  return 'copied';
};

export const shareCsv: ShareCsv = async (title, text) => {
  const answer = await openSheet({ title, text });
  if (answer === 'none') downloadFile(title, BYTE_ORDER_MARK + text, 'text/csv');
  return answer !== 'dismissed';
};
