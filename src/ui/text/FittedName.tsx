import type { FittedTextProps } from './FittedText';
import { Text } from './Text';

export type FittedNameProps = Omit<FittedTextProps, 'children'> & { children: string };

/** How many letters can still be read where little room is left for them. */
const MOST_LETTERS = 32;

/**
 * A name beside other things. Android knows no least size for what it fits into its room: a name takes two lines there, and a
 * very long one keeps its size and ends in "…".
 */
export function FittedName(props: FittedNameProps) {
  return <Text {...props} numberOfLines={2} adjustsFontSizeToFit={props.children.length <= MOST_LETTERS} />;
}
