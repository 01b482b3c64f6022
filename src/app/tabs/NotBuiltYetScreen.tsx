import { type ParamListBase, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useAuth } from '../../auth/AuthProvider';
import { useTranslate } from '../../i18n/useTranslate';
import { FIRST_SCREENS } from '../../navigation/openInTab';
import type { TabName } from '../../navigation/tabRoutes';
import { Button } from '../../ui/buttons/Button';
import { EmptyState } from '../../ui/screen/EmptyState';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';
import { TAB_LABEL_KEYS } from './tabs';

const TABS = Object.keys(FIRST_SCREENS) as TabName[];

const words = (routeName: string) =>
  routeName
    .replace(/([a-z])([A-Z])/g, (_, end, start) => `${end} ${start.toLowerCase()}`)
    .replace(/^Ai /, 'AI ');

/**
 * Stands in for every screen of the `notBuiltYet` list. Its sentences are in English only and not in the
 * catalogues, because they go with the last entry of that list.
 */
export const NotBuiltYetScreen = () => {
  const translate = useTranslate();
  const navigation = useNavigation();
  const { user, logout } = useAuth();
  const { name } = useRoute<RouteProp<ParamListBase>>();
  const tab = TABS.find((candidate) => FIRST_SCREENS[candidate] === name);
  return (
    <ScreenContainer
      title={tab ? translate(TAB_LABEL_KEYS[tab]) : words(name)}
      subtitle={tab && user?.fullName}
      // The first screen of a tab has nothing beneath it.
      onBack={tab || !navigation.canGoBack() ? undefined : navigation.goBack}
    >
      <EmptyState title="This page isn't built yet" subtitle="It comes with one of the next versions." />
      {/* The profile will have this button; until then it is the only way to sign out. */}
      {tab && <Button variant="outlined" label={translate('ui.more.profile.logOut')} onPress={logout} />}
    </ScreenContainer>
  );
};
