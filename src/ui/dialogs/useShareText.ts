import { useCallback } from 'react';
import { translate } from '../../i18n/translate';
import { shareText } from '../../platform/share';
import { useToast } from './ToastProvider';

/** Opens the share sheet with a text. Where there is none the text waits in the clipboard, and a toast says so. */
export const useShareText = () => {
  const toast = useToast();
  return useCallback(
    async (text: string) => {
      // Whoever closes the sheet has changed their mind, and nobody waits for more.
      const shared = await shareText(text).catch(() => null);
      if (shared === 'copied') toast.show(translate('ui.more.referral.copied'), 'success');
    },
    [toast],
  );
};
