import { Children } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useTextScale, useWordScale } from '../theme/textScale';
import { restOfLine, spacing } from '../theme/theme';

type GridProps = ViewProps & {
  /** What an item needs in letters of the usual size. */
  minItemWidth: number;
  /** That is just the room for an English word: languages with longer ones get more. */
  tight?: boolean;
  /** Of four items: stand two and two in larger letters, not three and one. */
  inPairs?: boolean;
};

/**
 * Tiles, fields or buttons side by side, which share the width of their row. Those that have no room there in larger letters
 * go on in the next one. With `flexGrow` an item is as high as its neighbours.
 */
export function Grid({ minItemWidth, tight, inPairs, style, children, ...props }: GridProps) {
  const [textScale, wordScale] = [useTextScale(), useWordScale()];
  const scale = tight ? wordScale : textScale;
  const flexBasis = inPairs && scale > 1 ? '40%' : minItemWidth * scale;
  return (
    <View {...props} style={[styles.grid, style]}>
      {Children.map(children, (item) => item && <View style={[styles.item, { flexBasis }]}>{item}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  item: restOfLine,
});
