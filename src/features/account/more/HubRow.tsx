import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, restOfLine, spacing, themed, useTheme } from '../../../ui/theme/theme';

type HubRowProps = {
  icon: IconName;
  tint: string;
  /** Of the icon on the tint. */
  iconColor?: string;
  label: string;
  badge?: string;
  onPress: () => void;
};

export function HubRow({ icon, tint, iconColor = '#FFFFFF', label, badge, onPress }: HubRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={badge ? `${label}, ${badge}` : label}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      contentStyle={styles.row}
    >
      <View style={[styles.tile, { backgroundColor: tint }]}>
        <Icon name={icon} size={20} color={iconColor} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.label}>{label}</Text>
        {badge && (
          <View style={styles.badge}>
            <Text style={styles.badgeLabel}>{badge}</Text>
          </View>
        )}
      </View>
      <Icon name="chevron-right" size={18} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingHorizontal: spacing.md,
      paddingVertical: 12,
    },
    tile: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
    },
    // The badge moves below a long label.
    texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    label: {
      ...restOfLine,
      fontFamily: fonts.bodySemi,
      fontSize: 15,
      color: colors.textPrimary,
    },
    badge: {
      paddingHorizontal: 10,
      paddingVertical: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.aiAccentSoft,
    },
    badgeLabel: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.aiText },
  }),
);
