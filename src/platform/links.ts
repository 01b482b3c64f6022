import { Linking } from 'react-native';

export type Links = {
  /** The link that opened the app. */
  opening(): Promise<string | null>;
  /** Links that arrive while the app is open. */
  subscribe(listener: (url: string) => void): () => void;
  open(url: string): Promise<void>;
  /** Takes the opening link out of the browser's address, so that a reload doesn't follow it again. */
  forgetOpening(): void;
};

export const links: Links = {
  opening: () => Linking.getInitialURL(),
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  open: async (url) => {
    await Linking.openURL(url);
  },
  forgetOpening() {},
};
