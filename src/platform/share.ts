import { Share } from 'react-native';

/** "copied" where the text now waits in the clipboard, since there is no sheet to share it with. */
export type Shared = 'done' | 'copied';

/** A sheet that is closed without sharing is no failure. */
export type ShareText = (text: string) => Promise<Shared>;

export const shareText: ShareText = async (message) => {
  await Share.share({ message });
  return 'done';
};
