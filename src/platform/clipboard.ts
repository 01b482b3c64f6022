import { setStringAsync } from 'expo-clipboard';

/** Fails where the system refuses, as a browser may. */
export type CopyText = (text: string) => Promise<void>;

export const copyText: CopyText = async (text) => {
  if (!(await setStringAsync(text))) throw new Error('The text was not copied');
};
