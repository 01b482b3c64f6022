import { Children, type ComponentPropsWithRef, createContext, type ReactNode, useContext } from 'react';
import { Text as NativeText, Platform, StyleSheet } from 'react-native';
import type { IndianScript } from '../../i18n/scripts';
import { enlarged, useTextLimit } from '../theme/textScale';
import { fonts, themed } from '../theme/theme';
import { indianScriptIn, indianStyle } from './indianLetters';
import { keepFactsWhole } from './keepFactsWhole';

export type TextProps = ComponentPropsWithRef<typeof NativeText>;

/** The letters of the text around this one; null where there is none. */
const LettersAround = createContext<IndianScript | 'others' | null>(null);

/**
 * A browser that translates the page puts other nodes in the place of its texts. React can then still change a text, or take
 * it away, if it has an element to itself.
 */
const inOwnElements = (children: ReactNode) =>
  Platform.OS === 'web'
    ? Children.map(children, (child) =>
        typeof child === 'string' || typeof child === 'number' ? <span>{child}</span> : child,
      )
    : children;

/** React Native's text in the app's face and colour, following the member's text size. */
export function Text({ style, maxFontSizeMultiplier, children, ...props }: TextProps) {
  const styles = useStyles();
  const around = useContext(LettersAround);
  const limit = useTextLimit();
  const most = maxFontSizeMultiplier ?? limit;
  const live = props['aria-live'];
  const letters = around ?? indianScriptIn(children) ?? 'others';
  // A text within a text takes what it doesn't set from the one around it.
  const drawn = around ? style : [styles.text, style];
  // Most texts are plain strings, in which no other text can be nested.
  const holdsElements = typeof children === 'object' && !around;
  const shown = typeof children === 'string' ? keepFactsWhole(children) : inOwnElements(children);
  return (
    <NativeText
      // Android measures the same words in the same face only once, whatever their limit: with a larger one they would be
      // cut. There, this does nothing but tell them apart.
      minimumFontScale={1 / most}
      {...props}
      // React Native passes `aria-live` on for views only: a phone would say nothing of a text's news.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      maxFontSizeMultiplier={most}
      style={enlarged(letters === 'others' ? drawn : [drawn, indianStyle(letters, drawn)], most)}
    >
      {holdsElements ? <LettersAround value={letters}>{shown}</LettersAround> : shown}
    </NativeText>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: {
      color: colors.textPrimary,
      fontFamily: fonts.body,
      fontSize: 14,
      minWidth: 0, // in a browser a text would otherwise push its neighbours out of a row to keep a long word whole
    },
  }),
);
