import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { PermissionRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { radius } from '../../../ui/theme/theme';
import { useNotificationPermission } from './useNotificationPermission';

/** As long as the phone itself lets nothing through: whoever relies on a reminder must know. */
export function NotificationsOffNote() {
  const { navigate } = useNavigation<NavigationProp<PermissionRoutes>>();
  const translate = useTranslate();
  const { permission } = useNotificationPermission('granted');
  if (permission === 'granted') return null;
  return (
    <PressSurface
      role="button"
      aria-label={translate('ui.more.notificationSettings.allowA11y')}
      onPress={() => navigate('NotificationPermission')}
      radius={radius.md}
      pressedOpacity={0.85}
    >
      <InfoCard
        tone="accent"
        title={translate('ui.more.notificationSettings.offTitle')}
        body={translate('ui.more.notificationSettings.offBody')}
      />
    </PressSurface>
  );
}
