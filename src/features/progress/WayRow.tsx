import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../ui/Icon';
import { Text } from '../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../ui/theme/theme';

type WayRowProps = {
  icon: IconName;
  title: string;
  subtitle?: string;
  spokenLabel: string;
  /** What stands at the end. */
  end: ReactNode;
  onPress: () => void;
};

/** A line of a card that leads to another page. */
export function WayRow({ icon, title, subtitle, spokenLabel, end, onPress }: WayRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role="button"
      aria-label={spokenLabel}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      contentStyle={styles.row}
    >
      <Icon name={icon} size={20} color={colors.accentText} />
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
    lines: { flex: 1, minWidth: 0 },
    title: { fontFamily: fonts.bodySemi, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
