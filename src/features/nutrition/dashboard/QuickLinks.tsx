import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

type QuickLink = { icon: IconName; label: string; onPress: () => void };

/** Ways on of the same weight, side by side. */
export function QuickLinks({ links }: { links: readonly QuickLink[] }) {
  const { colors } = useTheme();
  const styles = useStyles();
  // Large letters need two rows.
  const flexBasis = useTextScale() > 1.2 ? '40%' : 0;
  return (
    <View style={styles.row}>
      {links.map(({ icon, label, onPress }) => (
        <PressSurface
          key={icon}
          role="button"
          aria-label={label}
          onPress={onPress}
          radius={radius.md}
          pressedOpacity={0.85}
          style={[styles.link, { flexBasis }]}
          contentStyle={styles.content}
        >
          <Icon name={icon} size={18} color={colors.accentText} />
          <Text style={styles.label}>{label}</Text>
        </PressSurface>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    link: { flexGrow: 1, flexShrink: 1, minHeight: 64, backgroundColor: colors.surfaceRaised },
    content: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 6,
      paddingVertical: 10,
      paddingHorizontal: 2,
    },
    label: { ...typography.caption, letterSpacing: 0, textAlign: 'center', color: colors.textPrimary },
  }),
);
