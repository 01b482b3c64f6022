import { createContext, type ReactNode, useContext } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import { activeLanguage } from '../../i18n/translate';
import { largerText } from '../../lib/largerText';
import { useLocalFlag } from '../useLocalFlag';

/** How much larger a text may grow with the phone's text size. */
const LARGEST = 1.5;
const limitFor = (isOn = true) => (isOn ? LARGEST : 1);

// A phone enlarges text by itself. A browser does so only for sizes in rem, which React Native doesn't
// know, so the text size that was set there is read from the page.
const readBrowserScale = () =>
  Platform.OS === 'web' ? Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 : 1;

let browserScale = readBrowserScale();

/** Before a page of another text size is drawn. */
export const followBrowserScale = () => {
  browserScale = readBrowserScale();
};

const TextLimitContext = createContext(LARGEST);

export const useTextLimit = () => useContext(TextLimitContext);

/** How much larger than drawn here the member reads texts, for layouts that must make room for them. */
export const useTextScale = () => {
  const { fontScale } = useWindowDimensions();
  return Math.min(Platform.OS === 'web' ? browserScale : fontScale, useTextLimit());
};

/** They say in one word what takes others two or three. */
const hasLongWords = () => ['ta', 'ml'].includes(activeLanguage());

/** How much wider than an English one of the usual size a word is, for layouts that must keep words whole. */
export const useWordScale = () => useTextScale() * (hasLongWords() ? 1.5 : 1);

/** Whether long words stand in large letters: beside each other in a card they would be broken, or run into one another. */
export const useLargeWords = () => useWordScale() > 1.5;

/** How much larger the title of a screen may grow: it is large already, and its long words would be broken. */
export const useTitleLimit = () => Math.min(useTextLimit(), hasLongWords() ? 1.2 : LARGEST);

/** How many lines a text may have in a list: more in larger letters, before words are lost. */
export const useListLineLimit = () => (useTextScale() > 1 ? 3 : 2);

export function TextScaleProvider({ children }: { children: ReactNode }) {
  return <TextLimitContext value={limitFor(useLocalFlag(largerText))}>{children}</TextLimitContext>;
}

export const enlarged = (style: StyleProp<TextStyle>, most: number, scale = browserScale) => {
  const factor = Math.min(scale, most);
  if (factor === 1) return style;
  const { fontSize, lineHeight, letterSpacing, ...rest } = StyleSheet.flatten(style);
  return {
    ...rest,
    ...(fontSize && { fontSize: fontSize * factor }),
    ...(lineHeight && { lineHeight: lineHeight * factor }),
    ...(letterSpacing && { letterSpacing: letterSpacing * factor }),
  };
};
