import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type FigureLineProps = { figure: string; note: string; large?: boolean };

/** The figure that a card is about, with a few words after it, or below it where they don't fit. */
export function FigureLine({ figure, note, large = false }: FigureLineProps) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text style={large ? styles.large : styles.figure}>{figure}</Text>
      <Text style={styles.note}>{note}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    figure: { ...typography.h1, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    large: { ...typography.display, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
