import { DarkTheme, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { BRAND_NAME } from '../lib/brand';
import { browserAddresses } from '../navigation/browserAddresses';
import { browserTrail } from '../navigation/browserTrail';
import { openState, rootNavigation } from '../navigation/rootNavigation';
import { useTheme } from '../ui/ThemeProvider';
import { colors, getScheme, themed } from '../ui/theme';
import { openTabLabel } from './tabs';

export type Area = keyof typeof browserAddresses;

type AreaContainerProps = { area: Area; onReady: () => void; children: ReactNode };

/** Holds the screens of one area, for as long as the member is in it. */
export const AreaContainer = ({ area, onReady, children }: AreaContainerProps) => {
  const { version } = useTheme();
  const [opening] = useState(() => browserTrail?.opening(browserAddresses[area]));
  const carried = useRef<ReturnType<typeof openState>>(undefined);
  return (
    <NavigationContainer
      // Screens read the colours as they draw: a new theme draws them all again, where the member was.
      key={version}
      ref={rootNavigation}
      theme={navigationTheme}
      initialState={carried.current ?? opening}
      onReady={() => {
        browserTrail?.sync(browserAddresses[area]);
        onReady();
      }}
      onStateChange={() => {
        carried.current = openState();
        browserTrail?.sync(browserAddresses[area]);
      }}
      documentTitle={{
        formatter: (options) => [options?.title ?? openTabLabel(), BRAND_NAME].filter(Boolean).join(' · '),
      }}
    >
      {children}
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
