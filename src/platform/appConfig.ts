import Constants from 'expo-constants';
import { Platform } from 'react-native';

/** The settings a build was made with: `extra` in app.config.js. */
export type AppConfig = {
  /** Of the app itself. */
  version: string;
  /** Empty in the browser: the API stands under /api of the page's own server. */
  apiUrl: string;
  supportEmail: string;
  /** The first page of a public map that finds `q`, a latitude and a longitude. */
  mapUrl: string;
  /** The page that opens WhatsApp with a `text` to send. */
  whatsAppUrl: string;
  /** Where the exercise pictures are, without a slash at the end; empty for those of the server itself. */
  exercisePicturesUrl: string;
  /** The script of the payment provider's checkout; empty for the server's stand-in. */
  checkoutScriptUrl: string;
  releaseFlags: Record<string, string | undefined>;
  testTools: boolean;
};

const extra: Partial<AppConfig> = Constants.expoConfig?.extra ?? {};

/** While developing, the bundler passes requests on to the server, so a phone asks where its code came from. */
const bundler: string | undefined =
  __DEV__ && Platform.OS !== 'web'
    ? // biome-ignore lint/suspicious/noReactNativeDeepImports: React Native has no other way to ask.
      require('react-native/Libraries/Core/Devtools/getDevServer').default().url
    : undefined;

export const appConfig: AppConfig = {
  version: Constants.expoConfig?.version ?? '',
  apiUrl: extra.apiUrl || (bundler ? `${bundler}api` : ''),
  supportEmail: extra.supportEmail ?? '',
  mapUrl: extra.mapUrl ?? '',
  whatsAppUrl: extra.whatsAppUrl ?? '',
  exercisePicturesUrl: extra.exercisePicturesUrl ?? '',
  checkoutScriptUrl: extra.checkoutScriptUrl ?? '',
  releaseFlags: extra.releaseFlags ?? {},
  testTools: extra.testTools ?? false,
};
