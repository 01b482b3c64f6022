import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useWordScale } from '../theme/textScale';
import { restOfLine } from '../theme/theme';

type WrappingRowProps = Pick<ViewProps, 'children' | 'style'> & {
  /** What the lines need in letters of the usual size, mostly for their longest word. */
  minTextWidth?: number;
  /** What stands at the end, such as a value, a switch or a link. */
  end?: ReactNode;
};

/**
 * Lines of text and what stands at their end. Where a narrow screen or larger text leave the lines too little room, the end
 * moves below them.
 */
export function WrappingRow({ minTextWidth = 80, end, style, children }: WrappingRowProps) {
  const flexBasis = minTextWidth * useWordScale();
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.lines, { flexBasis }]}>{children}</View>
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  // Takes the room that is left, also within another row.
  row: {
    flexShrink: 1,
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    rowGap: 4,
  },
  lines: { ...restOfLine, gap: 2 },
});
