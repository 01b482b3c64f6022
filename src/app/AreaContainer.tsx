import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useTranslate } from '../i18n/useTranslate';
import { BRAND_NAME } from '../lib/brand';
import { browserAddresses } from '../navigation/browserAddresses';
import { browserTrail } from '../navigation/browserTrail';
import { rootNavigation } from '../navigation/rootNavigation';
import { getScheme, themed } from '../ui/theme/theme';
import { openTabLabel } from './tabs/tabs';

export type Area = keyof typeof browserAddresses;

type AreaContainerProps = { area: Area; onReady: () => void; children: ReactNode };

/** Holds the screens of one area, for as long as the member is in it. */
export const AreaContainer = ({ area, onReady, children }: AreaContainerProps) => {
  const navigationTheme = useNavigationTheme();
  // The browser's title is written anew when this is drawn.
  useTranslate();
  const [opening] = useState(() => browserTrail?.opening(browserAddresses[area]));
  return (
    <NavigationContainer
      ref={rootNavigation}
      theme={navigationTheme}
      initialState={opening}
      onReady={() => {
        browserTrail?.sync(browserAddresses[area]);
        onReady();
      }}
      onStateChange={() => browserTrail?.sync(browserAddresses[area])}
      documentTitle={{
        formatter: (options) => [options?.title ?? openTabLabel(), BRAND_NAME].filter(Boolean).join(' · '),
      }}
    >
      {children}
    </NavigationContainer>
  );
};

const useNavigationTheme = themed((colors) => {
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
