import { type ComponentPropsWithRef, createContext, useContext } from 'react';
import { Text as NativeText, StyleSheet } from 'react-native';
import { enlarged, useTextLimit } from '../theme/textScale';
import { fonts, themed } from '../theme/theme';
import { keepFactsWhole } from './keepFactsWhole';

export type TextProps = ComponentPropsWithRef<typeof NativeText>;

const InsideText = createContext(false);

/** React Native's text in the app's face and colour, following the member's text size. */
export function Text({ style, maxFontSizeMultiplier, children, ...props }: TextProps) {
  const styles = useStyles();
  const nested = useContext(InsideText);
  const limit = useTextLimit();
  const most = maxFontSizeMultiplier ?? limit;
  // Most texts are plain strings, in which no other text can be nested.
  const holdsElements = typeof children === 'object' && !nested;
  return (
    <NativeText
      {...props}
      maxFontSizeMultiplier={most}
      // A text within a text takes what it doesn't set from the one around it.
      style={enlarged(nested ? style : [styles.text, style], most)}
    >
      {holdsElements ? (
        <InsideText value>{children}</InsideText>
      ) : typeof children === 'string' ? (
        keepFactsWhole(children)
      ) : (
        children
      )}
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
