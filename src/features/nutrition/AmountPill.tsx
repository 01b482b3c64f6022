import { StyleSheet } from 'react-native';
import { LabelSurface } from '../../ui/buttons/LabelSurface';
import { fonts, radius, themed, touch } from '../../ui/theme/theme';

type AmountPillProps = { label: string; selected: boolean; onPress: () => void; spokenLabel?: string };

const HEIGHT = 36;

/** One of a few short choices in a row. */
export function AmountPill({ label, selected, onPress, spokenLabel = label }: AmountPillProps) {
  const styles = useStyles();
  return (
    <LabelSurface
      label={label}
      aria-label={spokenLabel}
      selected={selected}
      onPress={onPress}
      hitSlop={{ top: (touch.min - HEIGHT) / 2, bottom: (touch.min - HEIGHT) / 2 }}
      radius={radius.pill}
      pressedOpacity={0.8}
      style={[styles.pill, selected && styles.selected]}
      labelStyle={[styles.label, selected && styles.selectedLabel]}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    pill: { minWidth: touch.min, minHeight: HEIGHT, backgroundColor: colors.surfaceHigh },
    selected: { backgroundColor: colors.accent },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    selectedLabel: { color: colors.textOnAccent },
  }),
);
