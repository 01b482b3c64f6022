import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FittedText } from '../../../ui/text/FittedText';
import { fonts, radius, spacing, themed, touch } from '../../../ui/theme/theme';

type SetRowFrameProps = {
  label: string;
  labelColor?: string;
  previous: string;
  /** Texts, or the controls that change them. */
  weight: ReactNode;
  amount: ReactNode;
  mark: ReactNode;
  muted?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
};

/** The columns of the set table. */
export function SetRowFrame({
  label,
  labelColor,
  previous,
  weight,
  amount,
  mark,
  muted = false,
  style,
  ref,
}: SetRowFrameProps) {
  const styles = useStyles();
  const number = (value: ReactNode) =>
    typeof value === 'string' ? (
      <FittedText style={[styles.number, muted && styles.muted]}>{value}</FittedText>
    ) : (
      value
    );
  return (
    <View ref={ref} style={[styles.row, style]}>
      <FittedText
        style={[styles.label, setColumns.label, muted && styles.muted, !!labelColor && { color: labelColor }]}
      >
        {label}
      </FittedText>
      <FittedText style={[styles.previous, setColumns.previous]}>{previous}</FittedText>
      <View style={setColumns.weight}>{number(weight)}</View>
      <View style={setColumns.amount}>{number(amount)}</View>
      <View style={[styles.mark, setColumns.mark]}>{mark}</View>
    </View>
  );
}

export const setColumns = StyleSheet.create({
  label: { width: 26, textAlign: 'center' },
  previous: { flex: 10, textAlign: 'center' },
  weight: { flex: 11, minWidth: 0 },
  amount: { flex: 9, minWidth: 0 },
  mark: { width: 60 },
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: touch.min,
      paddingLeft: spacing.xs,
      borderRadius: radius.md,
    },
    label: { fontFamily: fonts.bodyBold, fontSize: 17, color: colors.textPrimary },
    previous: {
      fontFamily: fonts.bodyMedium,
      fontSize: 14,
      fontVariant: ['tabular-nums'],
      color: colors.textSecondary,
    },
    number: {
      fontFamily: fonts.bodyBold,
      fontSize: 20,
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
      color: colors.textPrimary,
    },
    muted: { color: colors.textMuted, fontFamily: fonts.bodyMedium },
    mark: { alignItems: 'center', justifyContent: 'center' },
  }),
);
