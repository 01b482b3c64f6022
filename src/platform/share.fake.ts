import type { ShareCsv, ShareText } from './share';

/** Every text handed to the share sheet, the latest last. */
export const sharedTexts: string[] = [];

/** Every table handed to the share sheet, the latest last. */
export const sharedTables: { title: string; text: string }[] = [];

export const shareText: ShareText = async (text) => {
  sharedTexts.push(text);
  return 'done';
};

export const shareCsv: ShareCsv = async (title, text) => {
  sharedTables.push({ title, text });
  return true;
};

export const resetShare = () => {
  sharedTexts.length = 0;
  sharedTables.length = 0;
};
