import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from '../Icon';
import { useTextScale } from '../theme/textScale';
import { radius, spacing, themed, touch, useTheme } from '../theme/theme';

type CheckboxFieldProps = {
  checked: boolean;
  onChange: (checked: boolean) => void;
  /** What a screen reader says. */
  label: string;
  /** What stands beside the box. */
  children: ReactNode;
};

export function CheckboxField({ checked, onChange, label, children }: CheckboxFieldProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const levelWithFirstLine = { marginTop: (FIRST_LINE * useTextScale() - BOX) / 2 };
  return (
    <PressSurface
      role="checkbox"
      aria-label={label}
      aria-checked={checked}
      onPress={() => onChange(!checked)}
      radius={radius.sm}
      pressedOpacity={0.85}
      contentStyle={styles.target}
    >
      <View style={styles.row}>
        <View style={[styles.box, levelWithFirstLine, checked && styles.checkedBox]}>
          {checked && <Icon name="check" size={14} strokeWidth={3} color={colors.textOnAccent} />}
        </View>
        <View style={styles.content}>{children}</View>
      </View>
    </PressSurface>
  );
}

const BOX = 20;
/** Between the heights of a line of text and of small text: either may stand beside the box. */
const FIRST_LINE = 22;

const useStyles = themed((colors) =>
  StyleSheet.create({
    target: { justifyContent: 'center', minHeight: touch.min },
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.sm + spacing.xs },
    box: {
      width: BOX,
      height: BOX,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 5,
      borderWidth: 1.5,
      borderColor: colors.borderStrong,
    },
    checkedBox: { borderColor: colors.accent, backgroundColor: colors.accent },
    content: { flex: 1 },
  }),
);
