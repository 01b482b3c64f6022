import { BRAND_NAME } from '../../../src/lib/brand';
import type { Mail } from '../../frame/outbox';

export const resetMail = (to: string, publicUrl: string, token: string): Mail => ({
  to,
  subject: `Set a new password for ${BRAND_NAME}`,
  text: [
    `Open this link within 30 minutes to set a new password for your ${BRAND_NAME} account:`,
    `${publicUrl}/reset-password?token=${token}`,
    "If you didn't ask for it, do nothing: your password stays as it is.",
  ].join('\n\n'),
});
