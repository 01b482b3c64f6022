import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { lockScreenCopy } from '../../../lib/reminders/medicationCopy';
import { openSystemSettings } from '../../../platform/systemSettings';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { StateLayout } from '../../../ui/screen/StateLayout';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { resyncLocalReminders } from '../alerts/resyncLocalReminders';
import { LockScreenPreview } from './LockScreenPreview';
import { requestNotificationPermissions } from './requestNotificationPermissions';
import { useNotificationPermission } from './useNotificationPermission';

const DESCRIPTIONS = {
  granted: 'ui.more.notificationPermission.descGranted',
  denied: 'ui.more.notificationPermission.descDenied',
  undetermined: 'ui.more.notificationPermission.descAsk',
} as const;

const PRIMARY_LABELS = {
  granted: 'ui.more.notificationPermission.done',
  denied: 'ui.more.notificationPermission.openSettings',
  undetermined: 'ui.more.notificationPermission.allow',
} as const;

export function NotificationPermissionScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation();
  const { permission, read } = useNotificationPermission();
  const [isAsking, setIsAsking] = useState(false);
  const brand = { brand: BRAND_NAME };

  const ask = async () => {
    setIsAsking(true);
    if (await requestNotificationPermissions().catch(() => false)) {
      // It never fails, and on a slow network nobody has to watch it.
      void resyncLocalReminders();
      if (navigation.isFocused()) navigation.goBack();
    } else {
      await read();
    }
    setIsAsking(false);
  };
  const goOn = {
    granted: navigation.goBack,
    denied: () => void openSystemSettings().catch(() => {}),
    undetermined: ask,
  };

  return (
    <StateLayout
      flowLabel={translate('ui.more.notificationPermission.flowLabel')}
      flowIcon={permission === 'granted' ? 'bell' : 'bell-off'}
      title={translate('ui.more.notificationPermission.title')}
      description={translate(DESCRIPTIONS[permission], brand)}
      footnote={translate('ui.more.notificationPermission.footnote')}
      actions={[
        { label: translate(PRIMARY_LABELS[permission]), onPress: goOn[permission], loading: isAsking },
        {
          label: translate('ui.more.notificationPermission.notNow'),
          onPress: navigation.goBack,
          variant: 'secondary',
        },
      ]}
      onBack={navigation.goBack}
      showBrand
    >
      {permission !== 'granted' && (
        <InfoCard
          tone="accent"
          title={translate(
            permission === 'denied'
              ? 'ui.more.notificationPermission.notGranted'
              : 'ui.more.notificationPermission.notAsked',
          )}
          body={translate('ui.more.notificationPermission.offBody')}
        />
      )}
      <LockScreenPreview
        caption={translate('ui.more.notificationPermission.lockScreenPreview')}
        copy={lockScreenCopy(false, '')}
      />
      <InfoCard
        title={translate('ui.more.notificationPermission.privateTitle')}
        body={translate('ui.more.notificationPermission.privateBody', brand)}
      />
      <Text style={styles.footer}>
        {permission === 'denied'
          ? translate('ui.more.notificationPermission.footerDenied', brand)
          : translate('ui.more.notificationPermission.footer')}
      </Text>
    </StateLayout>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ footer: { ...typography.bodySmall, color: colors.textSecondary } }),
);
