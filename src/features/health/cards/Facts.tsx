import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

/** What a short figure with its label needs, at the usual text size. */
const NARROWEST = 84;

/** Figures side by side; those that have no room there, as with larger text, stand in a line below. */
export function Facts({ children }: { children: ReactNode }) {
  return <View style={layout.row}>{children}</View>;
}

/** Stands for a figure that a last row lacks, so that the others keep below those of the row above. */
export function NoFact() {
  return <View style={[layout.fact, { flexBasis: NARROWEST * useTextScale() }]} />;
}

type FactProps = {
  label: string;
  value: string;
  /** Below the value. */
  note?: string;
  /** The value first, as the answer to a question that the card has asked. */
  valueFirst?: boolean;
  /** Two to a row. */
  wide?: boolean;
  raised?: boolean;
  /** The label in capitals. */
  capitals?: boolean;
};

export function Fact({ label, value, note, valueFirst, wide, raised, capitals }: FactProps) {
  const styles = useStyles();
  const room = { flexBasis: (wide ? 1.4 : 1) * NARROWEST * useTextScale() };
  return (
    <View
      style={[
        layout.fact,
        room,
        wide && layout.wide,
        valueFirst && layout.valueFirst,
        raised && styles.raised,
      ]}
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
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // Labels may take several lines; the values of a row stand on one.
  fact: { flexGrow: 1, flexShrink: 1, minWidth: 0, gap: 2, justifyContent: 'space-between' },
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
