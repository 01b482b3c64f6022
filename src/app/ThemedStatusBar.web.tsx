import { useEffect } from 'react';
import { useTheme } from '../ui/theme/theme';

/** A browser colours its own bars, scroll bars and filled-in fields after what the page tells it. */
export const ThemedStatusBar = () => {
  const { scheme, colors } = useTheme();
  useEffect(() => {
    const { style } = document.documentElement;
    style.colorScheme = scheme;
    style.backgroundColor = colors.background;
    document.querySelector('meta[name="theme-color"]')?.setAttribute('content', colors.background);
  }, [scheme, colors.background]);
  return null;
};
