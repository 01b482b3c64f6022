import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../auth/AuthProvider';
import { OnboardingStack } from '../features/account/onboarding/OnboardingStack';
import { AuthStack } from '../features/account/sign-in/AuthStack';
import { useHealthConnectAutoSync } from '../features/health/healthConnect/connection/useHealthConnectAutoSync';
import { BRAND_NAME } from '../lib/brand';
import { browserTrail } from '../navigation/browserTrail';
import { PageSpinner } from '../ui/screen/PageSpinner';
import { useTheme } from '../ui/theme/theme';
import { AppCover } from './AppCover';
import { AreaContainer } from './AreaContainer';
import { gateOf } from './gate';
import { LockScreen } from './LockScreen';
import { MainTabs } from './tabs/MainTabs';
import { useNotificationTaps } from './useNotificationTaps';

export const RootNavigator = () => {
  const { colors } = useTheme();
  const auth = useAuth();
  const gate = gateOf(auth);
  const followTap = useNotificationTaps({ memberId: auth.user?.id, tabsAreOpen: gate === 'tabs' });
  useHealthConnectAutoSync(gate === 'tabs');

  const isLocked = useRef(false);
  useEffect(() => {
    isLocked.current = gate === 'locked';
  }, [gate]);
  useEffect(() => browserTrail?.start(() => isLocked.current), []);

  // A member who comes back finds everything as it was: tabs that were open stay, beneath the lock.
  const [tabsWereOpen, setTabsWereOpen] = useState(false);
  const area = gate === 'locked' ? tabsWereOpen && 'tabs' : gate;
  if (tabsWereOpen !== (area === 'tabs')) setTabsWereOpen(area === 'tabs');

  if (area === 'loading') {
    return (
      <View style={[styles.loading, { backgroundColor: colors.background }]}>
        <PageSpinner />
      </View>
    );
  }
  return (
    <>
      {area && (
        <AreaContainer key={area} area={area} onReady={followTap}>
          {/* Named here and not in a table, so that each is loaded when it is first shown. */}
          {area === 'signIn' && <AuthStack />}
          {area === 'onboarding' && <OnboardingStack />}
          {area === 'tabs' && <MainTabs />}
        </AreaContainer>
      )}
      {gate === 'locked' && (
        <AppCover label={BRAND_NAME}>
          <LockScreen />
        </AppCover>
      )}
    </>
  );
};

const styles = StyleSheet.create({ loading: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
