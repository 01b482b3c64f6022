import { FittedText, type FittedTextProps } from './FittedText';
import { Text } from './Text';

type ShortLabelProps = Omit<FittedTextProps, 'children'> & { children: string };

/** A label in little room. Several words may take several lines; a single one shrinks before it would be broken. */
export function ShortLabel(props: ShortLabelProps) {
  return /\s/.test(props.children) ? <Text {...props} /> : <FittedText {...props} />;
}
