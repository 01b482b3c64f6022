import type { ShareCsv, ShareText } from './share';

/** Every text handed to the share sheet, the latest last. */
export const sharedTexts: string[] = [];

export const shareText: ShareText = async (text) => {
  sharedTexts.push(text);
  return 'done';
};

export const shareCsv: ShareCsv = async () => true;

export const resetShare = () => {
  sharedTexts.length = 0;
};
