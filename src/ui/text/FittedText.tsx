import { Text, type TextProps } from './Text';

export type FittedTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit' | 'minimumFontScale'>;

/** One line that shrinks to the room it has. Android knows no size at which it is cut instead: see `FittedName`. */
export function FittedText(props: FittedTextProps) {
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit />;
}
