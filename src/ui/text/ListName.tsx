import type { ComponentProps } from 'react';
import { useListLineLimit } from '../theme/textScale';
import { Text } from './Text';

/** What an item of a list is called. */
export function ListName(props: ComponentProps<typeof Text>) {
  return <Text {...props} numberOfLines={useListLineLimit()} />;
}
