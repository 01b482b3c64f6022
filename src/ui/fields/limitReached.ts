import { formatNumber } from '../../lib/formatNumber';
import type { TextInputProps } from './TextInput';

type Typed = Pick<TextInputProps, 'value' | 'maxLength'>;

/** Of a field that takes no more: the end of a long text that was pasted is missing in it without a word. */
export const limitReached = ({ value = '', maxLength = Number.POSITIVE_INFINITY }: Typed) =>
  value.length < maxLength ? undefined : `${formatNumber(value.length)} / ${formatNumber(maxLength)}`;
