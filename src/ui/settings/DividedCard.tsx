import { Children, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { themed } from '../theme/theme';

type DividedCardProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** Rows in one card with a line between them. Conditions that gave no row leave no line either. */
export function DividedCard({ children, style }: DividedCardProps) {
  const styles = useStyles();
  return (
    <View style={[styles.card, style]}>
      {Children.toArray(children).map((row, index) => (
        <View key={isValidElement(row) ? row.key : index} style={index > 0 && styles.line}>
          {row}
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface, overflow: 'hidden' },
    line: { borderTopWidth: 1, borderTopColor: colors.border },
  }),
);
