import { useLinesInList } from '../theme/textScale';
import { FittedText, type FittedTextProps } from './FittedText';
import { Text } from './Text';

/** What an item of a list is called: on one line that shrinks to its room, or on several where text is enlarged. */
export function ListName(props: FittedTextProps) {
  const lines = useLinesInList();
  return lines === 1 ? <FittedText {...props} /> : <Text {...props} numberOfLines={lines} />;
}
