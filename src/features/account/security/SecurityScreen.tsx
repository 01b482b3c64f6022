import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { ActionRow } from '../../../ui/settings/bold/ActionRow';
import { SectionLabel } from '../../../ui/settings/bold/SectionLabel';
import { AppLockCard } from './AppLockCard';
import { DeleteAccountCard } from './DeleteAccountCard';
import { LoginCard } from './LoginCard';
import { SessionsList } from './SessionsList';
import { TwoFactorCard } from './twoFactor/TwoFactorCard';

export function SecurityScreen({ navigation, route }: NativeStackScreenProps<MoreRoutes, 'Security'>) {
  const translate = useTranslate();
  const cameToDelete = route.params?.focus === 'delete';
  const [isDeleting, setIsDeleting] = useState(false);
  return (
    <ScreenContainer title={translate('ui.more.security.title')}>
      {cameToDelete && <DeleteAccountCard />}
      <LoginCard />
      <TwoFactorCard />
      <AppLockCard />
      <SectionLabel text={translate('ui.more.security.activeSessions')} />
      <SessionsList />
      <ActionRow
        icon="download"
        label={translate('ui.more.security.downloadData')}
        onPress={() => navigation.navigate('DownloadData')}
      />
      {!cameToDelete &&
        (isDeleting ? (
          <DeleteAccountCard />
        ) : (
          <ActionRow
            tone="danger"
            icon="trash"
            label={translate('ui.more.security.deleteAccount')}
            onPress={() => setIsDeleting(true)}
          />
        ))}
    </ScreenContainer>
  );
}
