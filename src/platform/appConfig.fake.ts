import type { AppConfig } from './appConfig';

const defaults = (): AppConfig => ({
  version: '1.2.3',
  apiUrl: 'https://api.quvera.example',
  supportEmail: 'support@quvera.example',
  mapUrl: 'https://maps.example/',
  whatsAppUrl: 'https://whatsapp.example/',
  exercisePicturesUrl: '',
  checkoutScriptUrl: '',
  releaseFlags: {},
  testTools: false,
});

export const appConfig = defaults();

export const resetAppConfig = () => Object.assign(appConfig, defaults());
