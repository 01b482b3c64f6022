import { Text, type TextProps } from './Text';

export type FittedTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit' | 'minimumFontScale'>;

/** One line that shrinks to the room it has, down to seven tenths of its size, before it is cut. */
export function FittedText(props: FittedTextProps) {
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.7} />;
}
