import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';

type WayRowProps = { icon: IconName; title: string; subtitle: string; onPress: () => void };

/** Another way to log a meal. */
export function WayRow({ icon, title, subtitle, onPress }: WayRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={title}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.row}
      contentStyle={styles.content}
    >
      <Icon name={icon} size={22} color={colors.accentText} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
      </View>
      <Icon name="chevron-right" size={18} color={colors.textSecondary} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { backgroundColor: colors.surfaceRaised },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      minHeight: 64,
      paddingHorizontal: spacing.md,
      paddingVertical: 10,
    },
    texts: { flex: 1, minWidth: 0 },
    title: { ...typography.h3, fontSize: 15, lineHeight: 22, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
