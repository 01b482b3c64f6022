import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Grid } from '../../../ui/layout/Grid';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

export function Facts({ children }: { children: ReactNode }) {
  return <Grid minItemWidth={84}>{children}</Grid>;
}

type FactProps = {
  label: string;
  value: string;
  /** Below the value. */
  note?: string;
  /** The value first, as the answer to a question that the card has asked. */
  valueFirst?: boolean;
  /** With a large value. */
  wide?: boolean;
  raised?: boolean;
  /** The label in capitals. */
  capitals?: boolean;
};

export function Fact({ label, value, note, valueFirst, wide, raised, capitals }: FactProps) {
  const styles = useStyles();
  return (
    <View
      style={[layout.fact, wide && layout.wide, valueFirst && layout.valueFirst, raised && styles.raised]}
    >
      <Text style={[styles.label, capitals && layout.capitals]}>{label}</Text>
      <View>
        <FittedText style={wide ? styles.largeValue : styles.value}>{value}</FittedText>
        {note ? <Text style={styles.label}>{note}</Text> : null}
      </View>
    </View>
  );
}

const layout = StyleSheet.create({
  // Labels may take several lines; the values of a row stand on one.
  fact: { flexGrow: 1, gap: 2, justifyContent: 'space-between' },
  // Two large figures that touch read as one.
  wide: { paddingRight: spacing.sm },
  capitals: { fontSize: 12, textTransform: 'uppercase' },
  valueFirst: { flexDirection: 'column-reverse', justifyContent: 'flex-end' },
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    raised: { padding: spacing.sm, borderRadius: radius.sm, backgroundColor: colors.surfaceRaised },
    label: { ...typography.meta, color: colors.textMuted },
    value: { fontFamily: fonts.bodySemi, fontSize: 17, lineHeight: 24, color: colors.textPrimary },
    largeValue: { ...typography.h1, fontVariant: ['tabular-nums'], color: colors.textPrimary },
  }),
);
