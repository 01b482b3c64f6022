import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { notificationPreferencesQuery } from '../../../api/reminders/notificationPreferences';
import type { Reminder } from '../../../api/reminders/reminders';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import type { PermissionRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { radius } from '../../../ui/theme/theme';
import { silencingSwitches } from '../alerts/reminderAlerts';
import { useNotificationPermission } from './useNotificationPermission';

/** As long as the phone itself, or the member's own settings, let nothing through: whoever relies on a reminder must know. */
export function NotificationsOffNote({ reminders }: { reminders?: Reminder[] }) {
  const { navigate } = useNavigation<NavigationProp<PermissionRoutes>>();
  const translate = useTranslate();
  const { permission } = useNotificationPermission('granted');
  if (permission === 'granted') return reminders ? <SilencedNote reminders={reminders} /> : null;
  return (
    <PressSurface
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

function SilencedNote({ reminders }: { reminders: Reminder[] }) {
  const { dispatch } = useNavigation();
  const translate = useTranslate();
  const { data: preferences } = useQuery(notificationPreferencesQuery());
  const switches = silencingSwitches(reminders, preferences);
  if (!switches.length) return null;
  const off = translate('ui.more.notificationSettings.off');
  return (
    <PressSurface
      onPress={() => dispatch(openInTab('More', 'NotificationSettings'))}
      radius={radius.md}
      pressedOpacity={0.85}
    >
      <InfoCard
        tone="accent"
        title={translate('ui.more.notificationSettings.title')}
        body={switches.map((each) => `${translate(each)}: ${off}`)}
      />
    </PressSurface>
  );
}
