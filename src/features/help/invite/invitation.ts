import { translate } from '../../../i18n/translate';
import { BRAND_NAME } from '../../../lib/brand';
import { appConfig } from '../../../platform/appConfig';

export const inviteMessage = (code: string) =>
  translate('ui.more.referral.shareMessage', { brand: BRAND_NAME, code });

export const whatsAppLink = (message: string) =>
  `${appConfig.whatsAppUrl}?text=${encodeURIComponent(message)}`;

/** To nobody yet: the member picks whom it goes to. */
export const smsLink = (message: string) => `sms:?body=${encodeURIComponent(message)}`;
