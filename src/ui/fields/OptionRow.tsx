import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon, type IconName } from '../Icon';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, touch, useTheme } from '../theme/theme';

type OptionRowProps = {
  title: string;
  subtitle?: string;
  selected: boolean;
  onPress: () => void;
  icon?: IconName;
  /** The mark at the end of the row. */
  trailing?: 'none' | 'radio' | 'checkbox';
  accessibilityRole?: 'radio' | 'checkbox';
  dense?: boolean;
};

/** One answer of a list; a chosen one is filled from edge to edge. */
export function OptionRow({
  title,
  subtitle,
  selected,
  onPress,
  icon,
  trailing = 'none',
  accessibilityRole = 'radio',
  dense = false,
}: OptionRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role={accessibilityRole}
      aria-label={subtitle ? `${title}, ${subtitle}` : title}
      selected={selected}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.88}
      style={[styles.row, selected && styles.selectedRow]}
      contentStyle={[styles.content, dense && styles.denseContent]}
    >
      {icon && (
        <View style={[styles.well, selected && styles.selectedWell]}>
          <Icon name={icon} size={18} color={selected ? colors.textOnAccent : colors.textSecondary} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={[styles.title, selected && styles.selectedTitle]}>{title}</Text>
        {subtitle ? (
          <Text style={[styles.subtitle, selected && styles.selectedSubtitle]}>{subtitle}</Text>
        ) : null}
      </View>
      {trailing === 'radio' && <View style={[styles.ring, selected && styles.hiddenRing]} />}
      {trailing === 'checkbox' && !selected && <View style={[styles.ring, styles.box]} />}
      {trailing === 'checkbox' && selected && (
        <View style={styles.check}>
          <Icon name="check" size={16} strokeWidth={3} color={colors.textOnAccent} />
        </View>
      )}
    </PressSurface>
  );
}

const MARK = 20;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { backgroundColor: colors.surface },
    selectedRow: { backgroundColor: colors.accent },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm + spacing.xs,
      minHeight: 54,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    denseContent: { minHeight: touch.min },
    well: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.surfaceRaised,
    },
    selectedWell: { backgroundColor: `${colors.textOnAccent}24` },
    texts: { flex: 1 },
    title: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    selectedTitle: { color: colors.textOnAccent },
    subtitle: { fontSize: 13, lineHeight: 18, color: colors.textMuted },
    // The text's own colour, so that it stays readable where the accent is light.
    selectedSubtitle: { color: colors.textOnAccent, opacity: 0.85 },
    ring: {
      width: MARK,
      height: MARK,
      borderRadius: MARK / 2,
      borderWidth: 1.5,
      borderColor: colors.borderStrong,
    },
    hiddenRing: { borderColor: 'transparent' },
    box: { borderRadius: 5 },
    check: { width: MARK, alignItems: 'center' },
  }),
);
