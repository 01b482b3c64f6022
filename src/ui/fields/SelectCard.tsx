import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Icon, type IconName } from '../Icon';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, useTheme } from '../theme/theme';

type SelectCardProps = {
  title: string;
  subtitle?: string;
  selected: boolean;
  onPress: () => void;
  icon?: IconName;
  disabled?: boolean;
};

/** One option of a single choice. */
export function SelectCard({ title, subtitle, selected, onPress, icon, disabled = false }: SelectCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role="radio"
      aria-label={subtitle ? `${title}, ${subtitle}` : title}
      selected={selected}
      disabled={disabled}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={[styles.card, selected && styles.selectedCard, disabled && styles.disabledCard]}
      contentStyle={styles.content}
    >
      {icon && (
        <View style={[styles.well, selected && styles.selectedWell, disabled && styles.dimmed]}>
          <Icon name={icon} color={selected ? colors.accentText : colors.textSecondary} />
        </View>
      )}
      <View style={styles.texts}>
        <Text style={[styles.title, selected && styles.selectedTitle, disabled && styles.disabledTitle]}>
          {title}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      <View style={[styles.mark, selected && styles.selectedMark, disabled && styles.dimmed]}>
        {selected && <Icon name="check" size={14} strokeWidth={3} color={colors.onPrimary} />}
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surfaceContainer },
    selectedCard: { backgroundColor: colors.secondaryContainer },
    disabledCard: { backgroundColor: 'transparent' },
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    well: {
      width: 40,
      height: 40,
      borderRadius: 20,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.surfaceContainerHigh,
    },
    selectedWell: { backgroundColor: colors.surfaceContainerLow },
    texts: { flex: 1 },
    title: { fontFamily: fonts.bodyMedium, fontSize: 16, lineHeight: 24, color: colors.onSurface },
    selectedTitle: { color: colors.onSecondaryContainer },
    disabledTitle: { color: colors.textMuted },
    subtitle: { fontSize: 14, lineHeight: 20, color: colors.textSecondary },
    mark: {
      width: 22,
      height: 22,
      borderRadius: 11,
      borderWidth: 2,
      borderColor: colors.outline,
      alignItems: 'center',
      justifyContent: 'center',
    },
    selectedMark: { borderColor: colors.primary, backgroundColor: colors.primary },
    dimmed: { opacity: 0.45 },
  }),
);
