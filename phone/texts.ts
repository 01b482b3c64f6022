import { readFileSync } from 'node:fs';
import type { Element, Props } from './startScreen';

export type Run = { text: string; style: Props };
type Word = { width: number; space: number; endsLine: boolean };
type Size = { width: number; height: number };
type MeasureText = (element: Element, room: number) => Size & { breaksWord: boolean; isWhole: boolean };

/** What a text within a text takes from the one around it. */
const INHERITED = [
  'allowFontScaling',
  'color',
  'fontFamily',
  'fontSize',
  'fontVariant',
  'letterSpacing',
  'lineHeight',
  'maxFontSizeMultiplier',
  'textDecorationLine',
  'textTransform',
];
const TRANSFORMS: Record<string, (text: string) => string> = {
  uppercase: (text) => text.toUpperCase(),
  capitalize: (text) => text.replace(/(?<!\S)\S/g, (letter) => letter.toUpperCase()),
};
/** Where a line may end. */
const BREAKS = /(?<=[ \n\u200b])|(?<=[-–/])(?=\p{L})/u;

/** The pieces of a text that are each drawn in one style. */
export const runsOf = ({ name, props, children }: Element, around: Props = {}): Run[] => {
  if (name === 'RCTRawText') return [{ text: props.text, style: around }];
  if (name === 'AndroidTextInput') {
    if (props.text) return [{ text: props.text, style: props }];
    return [{ text: props.placeholder ?? '', style: { ...props, color: props.placeholderTextColor } }];
  }
  const style = { ...around };
  for (const key of INHERITED) style[key] = props[key] ?? around[key];
  return children.flatMap((child) => runsOf(child, style));
};

/** Whether what is typed there runs on beyond the end. */
export const isLine = ({ name, props }: Element) => name === 'AndroidTextInput' && !props.multiline;

/** How much larger the phone's setting makes these letters. */
export const enlargedBy = ({ allowFontScaling, maxFontSizeMultiplier }: Props, letters: number) =>
  allowFontScaling === false ? 1 : Math.min(letters, maxFontSizeMultiplier || letters);

/** Where the text itself lies in its element. */
export const roomIn = ({ props }: Element, { width, height }: Size) => {
  const padding = (side: string, axis: string): number =>
    props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding ?? 0;
  const [x, y] = [padding('Left', 'Horizontal'), padding('Top', 'Vertical')];
  return {
    x,
    y,
    width: width - x - padding('Right', 'Horizontal'),
    height: height - y - padding('Bottom', 'Vertical'),
  };
};

/** How much of its size a text keeps that shrinks to the room it has. Android has no limit to that. */
export const fittedTo = (room: number, element: Element, measureText: MeasureText) => {
  let scale = 1;
  if (!element.props.adjustsFontSizeToFit) return scale;
  while (scale > 0.1 && !measureText(element, room / scale).isWhole) scale -= 0.01;
  return scale;
};

/** Measures texts as Android does, which has the same shaper. */
export const startTexts = async (letters: number): Promise<MeasureText> => {
  const { Blob, Buffer, Face, Font, MetricsTag, shape } = await import('harfbuzzjs');
  const openFace = (name: string) => {
    const file = require.resolve(`@expo-google-fonts/inter/${name.replace('Inter_', '')}/${name}.ttf`);
    const face = new Face(new Blob(readFileSync(file)));
    const font = new Font(face);
    const widths = new Map<string, number>();
    const heightOf = (...ends: number[]) =>
      ends.reduce((sum, end) => sum + Math.abs(font.getMetricPositionWithFallback(end)), 0) / face.upem;
    return {
      line: heightOf(MetricsTag.HORIZONTAL_ASCENDER, MetricsTag.HORIZONTAL_DESCENDER),
      /** From the highest to the lowest point of any letter, for which Android leaves room around the text. */
      whole: heightOf(MetricsTag.HORIZONTAL_CLIPPING_ASCENT, MetricsTag.HORIZONTAL_CLIPPING_DESCENT),
      widthOf(text: string) {
        let width = widths.get(text);
        if (width === undefined) {
          const buffer = new Buffer();
          // Of letters that the face lacks, such as Indian ones, the signs above and below would count as wide as letters.
          buffer.addText(text.replace(/\p{M}/gu, ''));
          buffer.guessSegmentProperties();
          shape(font, buffer);
          width = buffer.getGlyphPositions().reduce((sum, { xAdvance }) => sum + xAdvance, 0) / face.upem;
          widths.set(text, width);
        }
        return width;
      },
    };
  };
  const faces: Record<string, ReturnType<typeof openFace>> = {};

  const read = (runs: Run[]) => {
    const words: Word[] = [];
    let [lineHeight, margin, goesOn] = [0, 0, false];
    for (const { text, style } of runs) {
      // React Native gives null for what an element no longer has.
      const face = style.fontFamily ?? 'Inter_400Regular';
      faces[face] ??= openFace(face);
      const { line, whole, widthOf } = faces[face];
      const size = (style.fontSize ?? 14) * enlargedBy(style, letters);
      const scale = style.allowFontScaling === false ? 1 : letters;
      const measure = (piece: string) =>
        widthOf(piece) * size + piece.length * (style.letterSpacing ?? 0) * scale;
      // The limit holds only for the letters.
      lineHeight = Math.max(lineHeight, style.lineHeight ? style.lineHeight * scale : line * size);
      if (!style.lineHeight) margin = Math.max(margin, (whole - line) * size);
      for (const piece of (TRANSFORMS[style.textTransform]?.(text) ?? text).split(BREAKS)) {
        if (!goesOn) words.push({ width: 0, space: 0, endsLine: false });
        const word = words.at(-1)!;
        word.width += measure(piece.replace(/[ \n\u200b]$/, ''));
        word.space = piece.endsWith(' ') ? measure(' ') : 0;
        word.endsLine = piece.endsWith('\n');
        goesOn = false;
      }
      goesOn = !/[ \n\u200b]$/.test(text);
    }
    return { words, lineHeight, margin };
  };
  const known = new WeakMap<Element, ReturnType<typeof read>>();

  return (element, wide) => {
    const most = element.props.numberOfLines || Infinity;
    const room = isLine(element) ? Infinity : wide;
    if (!known.has(element)) known.set(element, read(runsOf(element)));
    const { words, lineHeight, margin } = known.get(element)!;
    let [lines, x, unbroken, widest] = [1, 0, 0, 0];
    for (const { width, space, endsLine } of words) {
      if (x && x + width > room) [lines, x] = [lines + 1, 0];
      // A word that is longer than a line is broken.
      if (width > room) lines += Math.ceil(width / room) - 1;
      widest = Math.max(widest, unbroken + width);
      x += width + space;
      unbroken += width + space;
      if (endsLine) [lines, x, unbroken] = [lines + 1, 0, 0];
    }
    // One that is broken into lines takes all the room, however short they are.
    return {
      width: Math.min(widest, wide),
      height: Math.min(lines, most) * lineHeight + margin,
      breaksWord: words.some(({ width }) => width > room),
      isWhole: lines <= most,
    };
  };
};
