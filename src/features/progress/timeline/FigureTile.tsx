import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Grid } from '../../../ui/layout/Grid';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography } from '../../../ui/theme/theme';

export function FigureTiles({ children }: { children: ReactNode }) {
  return (
    <Grid tight minItemWidth={96}>
      {children}
    </Grid>
  );
}

type FigureTileProps = { label: string; value: string };

export function FigureTile({ label, value }: FigureTileProps) {
  const styles = useStyles();
  return (
    <View style={styles.tile}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tile: {
      flexGrow: 1,
      // Heard after its name, but seen above it: names may take two lines, and the figures still stand at one height.
      flexDirection: 'column-reverse',
      justifyContent: 'flex-end',
      gap: 2,
      padding: 12,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    label: { ...typography.meta, color: colors.textSecondary },
    value: { ...typography.h3, color: colors.textPrimary },
  }),
);
