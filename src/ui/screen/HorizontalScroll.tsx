import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { hasMouse } from '../hasMouse';
import { layout, spacing, touch, useTheme } from '../theme/theme';

type HorizontalScrollProps = Omit<ViewProps, 'style'> & {
  gap?: number;
  /** How far it stays from what is above and below, beside the gap that the page gives. */
  apart?: number;
};

/**
 * A row that scrolls sideways. As wide as the screen or the card that it stands in, so that what goes on behind the edge is cut
 * off there. What it is to a screen reader is said of the view that holds the items.
 */
export function HorizontalScroll({ gap = spacing.sm, apart = REACH, ...items }: HorizontalScrollProps) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const hasBar = hasMouse && width > layout.maxContentWidth;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={hasBar}
      keyboardShouldPersistTaps="handled"
      style={[styles.row, { marginVertical: apart - REACH }, hasBar && thinBar(colors.outline)]}
    >
      <View {...items} style={[styles.items, { gap }]} />
    </ScrollView>
  );
}

// Room for a focus ring and for what a finger reaches beyond a chip of 40 points: both would be cut off, too.
const REACH = (touch.min - 40) / 2;

/** A mouse has nothing else to move the row with. */
const thinBar = (color: string) =>
  ({ scrollbarWidth: 'thin', scrollbarColor: `${color} transparent` }) as ViewStyle;

const styles = StyleSheet.create({
  // Its page may give a list of its own all the height that is left.
  row: { flexGrow: 0, flexShrink: 0, marginHorizontal: -layout.screenPadding },
  items: { flexDirection: 'row', paddingHorizontal: layout.screenPadding, paddingVertical: REACH },
});
