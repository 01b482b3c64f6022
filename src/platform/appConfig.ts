import Constants from 'expo-constants';

/** The settings a build was made with: `extra` in app.config.js. */
export type AppConfig = {
  /** Empty in the browser: the API stands under /api of the page's own server. */
  apiUrl: string;
  supportEmail: string;
  releaseFlags: Record<string, string | undefined>;
  testTools: boolean;
};

const extra: Partial<AppConfig> = Constants.expoConfig?.extra ?? {};

export const appConfig: AppConfig = {
  apiUrl: extra.apiUrl ?? '',
  supportEmail: extra.supportEmail ?? '',
  releaseFlags: extra.releaseFlags ?? {},
  testTools: extra.testTools ?? false,
};
