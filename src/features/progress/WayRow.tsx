import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../ui/Icon';
import { Text } from '../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../ui/theme/theme';

type WayRowProps = {
  icon: IconName;
  /** Puts the icon onto a tile of its own colours. */
  tint?: { icon: string; tile: string };
  title: string;
  subtitle?: string;
  spokenLabel: string;
  /** What stands at the end. */
  end: ReactNode;
  onPress: () => void;
};

/** A line of a card that leads to another page. */
export function WayRow({ icon, tint, title, subtitle, spokenLabel, end, onPress }: WayRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={spokenLabel}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      contentStyle={styles.row}
    >
      <View style={tint && [styles.tile, { backgroundColor: tint.tile }]}>
        <Icon name={icon} size={20} color={tint?.icon ?? colors.accentText} />
      </View>
      <View style={styles.lines}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {end}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: touch.min,
      paddingVertical: 10,
      paddingHorizontal: spacing.md,
    },
    tile: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    lines: { flex: 1, minWidth: 0 },
    title: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
