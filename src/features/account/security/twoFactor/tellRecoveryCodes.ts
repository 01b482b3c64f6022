import { translate } from '../../../../i18n/translate';
import { copyText } from '../../../../platform/clipboard';
import { showDialog } from '../../../../platform/dialogs';

/** For a member who has left the page before they came: nothing shows them again, and a lost phone would lock them out. */
export const tellRecoveryCodes = (codes: string[]) => {
  const list = codes.join('\n');
  showDialog(
    translate('ui.more.security.twoFactorTitle'),
    `${translate('ui.more.security.recoveryIntro')}\n\n${list}`,
    [
      {
        label: translate('ui.more.security.copyCodes'),
        style: 'default',
        onPress: () => void copyText(list).catch(() => tellRecoveryCodes(codes)),
      },
      { label: translate('ui.more.security.done'), style: 'cancel' },
    ],
  );
};
