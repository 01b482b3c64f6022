import { isValidElement, type ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { type IndianScript, indianScriptOf } from '../../i18n/scripts';

/** How high a line must be for the signs above and below its letters, in sizes of these letters. */
const LINE: Record<IndianScript, number> = {
  Devanagari: 1.45,
  Bengali: 1.5,
  Gurmukhi: 1.5,
  Gujarati: 1.45,
  Oriya: 1.5,
  Tamil: 1.35,
  Telugu: 1.45,
  Kannada: 1.55,
  Malayalam: 1.35,
};

/** The Indian script of what a text shows, also in the texts within it. */
export const indianScriptIn = (shown: ReactNode): IndianScript | undefined => {
  if (typeof shown === 'string') return indianScriptOf(shown);
  if (Array.isArray(shown)) {
    for (const part of shown) {
      const script = indianScriptIn(part);
      if (script) return script;
    }
  }
  return isValidElement<{ children?: ReactNode }>(shown) ? indianScriptIn(shown.props.children) : undefined;
};

/** The weight that a face of the app has in its name, such as Inter_600SemiBold. */
const weightOf = (face: string) => /_(\d+)/.exec(face)?.[1] as TextStyle['fontWeight'];

/**
 * The app's faces have no Indian letters, and the phone's own, which stand in for them, don't know how heavy a face is. A
 * phone listens to a weight only where no face is named. In a browser the Latin words keep theirs, and letters of another
 * system than the phone's are asked for by name, or they may come with serifs.
 */
export const indianFace = (script: IndianScript, fontFamily: string) => ({
  fontFamily:
    Platform.OS === 'web' ? `IndianLine, ${fontFamily.replace(',', `, Noto Sans ${script},`)}` : undefined,
  fontWeight: weightOf(fontFamily),
});

const made = new Map<string, TextStyle>();

/** What a text in an Indian script changes in its style. */
export const indianStyle = (script: IndianScript, style: StyleProp<TextStyle>): TextStyle => {
  const { fontFamily, fontSize = 0, lineHeight } = StyleSheet.flatten(style) ?? {};
  const key = `${script}/${fontFamily}/${fontSize}/${lineHeight}`;
  let changes = made.get(key);
  if (!changes) {
    changes = StyleSheet.create({
      text: {
        ...(fontFamily && indianFace(script, fontFamily)),
        // Space would tear the line that joins the letters of many scripts.
        letterSpacing: 0,
        ...(lineHeight && { lineHeight: Math.max(lineHeight, Math.ceil(fontSize * LINE[script])) }),
      },
    }).text;
    made.set(key, changes);
  }
  return changes;
};
