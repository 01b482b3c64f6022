import { Share } from 'react-native';
import { BYTE_ORDER_MARK } from './byteOrderMark';
import { files } from './files';

/** "copied" where the text now waits in the clipboard, since there is no sheet to share it with. */
export type Shared = 'done' | 'copied';

/** A sheet that is closed without sharing is no failure. */
export type ShareText = (text: string) => Promise<Shared>;

/** Hands over a table; its title is a file's name. False when the member closed the sheet without sharing. */
export type ShareCsv = (title: string, text: string) => Promise<boolean>;

/** Android hands a text over in a space of 1 MB, where each letter takes four bytes and others have theirs. */
const MOST_LETTERS = 100_000;

export const shareText: ShareText = async (message) => {
  await Share.share({ message });
  return 'done';
};

export const shareCsv: ShareCsv = async (title, message) => {
  if (message.length > MOST_LETTERS) {
    const address = await files.writeToCache('Share', title, BYTE_ORDER_MARK + message);
    await files.share({ address, mimeType: 'text/csv', title });
    return true;
  }
  const { action } = await Share.share({ title, message }, { dialogTitle: title });
  return action !== Share.dismissedAction;
};
