import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

type ContactCardProps = {
  icon: IconName;
  tint: string;
  title: string;
  subtitle: string;
  onPress: () => void;
};

export function ContactCard({ icon, tint, title, subtitle, onPress }: ContactCardProps) {
  const styles = useStyles();
  const lines = useListLineLimit();
  // A mail address goes on in the next line after its sign, not in the middle of a name.
  const breakable = subtitle.replace('@', '@\u200b');
  return (
    <PressSurface
      aria-label={title}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <Icon name={icon} size={20} color={tint} />
      <View>
        <Text style={styles.title}>{title}</Text>
        <Text numberOfLines={lines + 2} style={styles.subtitle}>
          {breakable}
        </Text>
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexGrow: 1, minHeight: 92, backgroundColor: colors.surface },
    content: { gap: spacing.sm, padding: spacing.md },
    title: { fontFamily: fonts.bodyBold, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
