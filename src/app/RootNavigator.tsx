import { DarkTheme, DefaultTheme, NavigationContainer, type NavigationState } from '@react-navigation/native';
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAuth } from '../auth/AuthProvider';
import { OnboardingStack } from '../features/onboarding/OnboardingStack';
import { AuthStack } from '../features/sign-in/AuthStack';
import { BRAND_NAME } from '../lib/brand';
import { browserAddresses } from '../navigation/browserAddresses';
import { rootNavigation } from '../navigation/rootNavigation';
import { useTheme } from '../ui/ThemeProvider';
import { colors, getScheme, themed } from '../ui/theme';
import { MainTabs } from './MainTabs';

export const RootNavigator = () => {
  const { isLoading, isAuthenticated, onboardingCompleted } = useAuth();
  const { version } = useTheme();
  const carriedState = useRef<NavigationState>(undefined);

  if (isLoading) {
    return (
      <View style={styles.loading}>
        <ActivityIndicator size="large" color={colors.accent} />
      </View>
    );
  }
  return (
    <NavigationContainer
      // Screens read the colours as they draw: a new theme draws them all again, where the member was.
      key={version}
      ref={rootNavigation}
      theme={navigationTheme}
      initialState={carriedState.current}
      onStateChange={(state) => {
        carriedState.current = state;
      }}
      linking={browserAddresses}
      documentTitle={{
        formatter: (options) => (options?.title ? `${options.title} · ${BRAND_NAME}` : BRAND_NAME),
      }}
    >
      {!isAuthenticated ? <AuthStack /> : !onboardingCompleted ? <OnboardingStack /> : <MainTabs />}
    </NavigationContainer>
  );
};

const navigationTheme = themed(() => {
  const base = getScheme() === 'dark' ? DarkTheme : DefaultTheme;
  return {
    ...base,
    colors: {
      ...base.colors,
      background: colors.background,
      card: colors.surface,
      border: colors.border,
      primary: colors.accent,
      text: colors.textPrimary,
    },
  };
});

const styles = themed(() =>
  StyleSheet.create({
    loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  }),
);
