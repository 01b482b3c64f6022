import { typography } from '../theme/theme';
import { Text, type TextProps } from './Text';

type HeadingProps = Omit<TextProps, 'role' | 'aria-level'> & {
  level?: 1 | 2 | 3;
  /** How large it is drawn, whatever its level. */
  size?: 'h1' | 'h2' | 'section' | 'h3';
};

/** A title, by which screen readers go through a page. */
export function Heading({ level = 2, size = 'h3', style, ...props }: HeadingProps) {
  return <Text role="heading" aria-level={level} {...props} style={[typography[size], style]} />;
}
