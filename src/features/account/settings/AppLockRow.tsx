import { useAuth } from '../../../auth/AuthProvider';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { useAppLockSwitch } from '../security/useAppLockSwitch';

const explain = (failure?: Error) => {
  if (failure) {
    showNotice(
      translateNow('ui.more.settingsHub.appLockErrorTitle'),
      failure.message || translateNow('ui.more.settingsHub.tryAgain'),
    );
  } else {
    showNotice(
      translateNow('ui.more.settingsHub.appLock'),
      translateNow('ui.more.settingsHub.appLockNotConfirmed'),
    );
  }
};

export function AppLockRow() {
  const translate = useTranslate();
  const { isBiometricHardwareReady } = useAuth();
  return (
    <ToggleRow
      {...useAppLockSwitch(explain)}
      icon="lock"
      title={translate('ui.more.settingsHub.appLock')}
      subtitle={translate(
        isBiometricHardwareReady
          ? 'ui.more.settingsHub.appLockSubtitle'
          : 'ui.more.settingsHub.appLockUnavailable',
      )}
    />
  );
}
