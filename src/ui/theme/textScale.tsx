import { createContext, type ReactNode, useContext, useSyncExternalStore } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import { createListeners } from '../../platform/createListeners';
import { keyValueStore } from '../../platform/keyValueStore';

const STORED_SETTING = 'vantorel.setting.largerText';

const limitFor = (largerText: boolean) => (largerText ? 1.5 : 1);

// A phone enlarges text by itself. A browser does so only for sizes in rem, which React Native doesn't
// know, so the text size that was set there is read from the page.
const readBrowserScale = () =>
  Platform.OS === 'web' ? Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16 : 1;

let browserScale = readBrowserScale();
let limit = limitFor(true);
let changes = 0;
const listeners = createListeners();

/** Whether text may follow the device's text size, up to one and a half times its own. */
export const applyTextScale = (largerText: boolean) => {
  browserScale = readBrowserScale();
  limit = limitFor(largerText);
  changes += 1;
  listeners.tell();
};

export const initTextScale = async () => {
  applyTextScale(true);
  const before = changes;
  const stored = await keyValueStore.get(STORED_SETTING).catch(() => null);
  // The member may have moved the switch while the phone was still reading.
  if (changes === before && (stored === '0' || stored === '1')) applyTextScale(stored === '1');
};

const TextLimitContext = createContext(limit);

export const useTextLimit = () => useContext(TextLimitContext);

/** How much larger than drawn here the member reads texts, for layouts that must make room for them. */
export const useTextScale = () => {
  const { fontScale } = useWindowDimensions();
  return Math.min(Platform.OS === 'web' ? browserScale : fontScale, useTextLimit());
};

/** Of a text that has one line beside others like it: enlarged, it gets more before words are lost. */
export const useLinesInList = () => (useTextScale() > 1 ? 3 : 1);

export function TextScaleProvider({ children }: { children: ReactNode }) {
  const current = useSyncExternalStore(listeners.subscribe, () => limit);
  return <TextLimitContext value={current}>{children}</TextLimitContext>;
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
