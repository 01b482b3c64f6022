import type { ConsentType } from '../../../api/account/consents';
import type { TextKey } from '../../../i18n/translate';

/** What a member confirms before it is withdrawn. */
export type WeightyConsent = Exclude<ConsentType, 'marketing_emails'>;

/** In what words each consent is asked for. */
export const CONSENT_TEXTS: Record<ConsentType, { title: TextKey; description: TextKey }> = {
  marketing_emails: {
    title: 'ui.more.privacySettings.marketingEmailsTitle',
    description: 'ui.more.privacySettings.marketingEmailsDescription',
  },
  data_analytics: {
    title: 'ui.more.privacySettings.dataAnalyticsTitle',
    description: 'ui.more.privacySettings.dataAnalyticsDescription',
  },
  health_data_processing: {
    title: 'ui.more.privacySettings.healthDataTitle',
    description: 'ui.more.privacySettings.healthDataDescription',
  },
};
