import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useCardStyles } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type PracticeTextProps = { tag: string; title: string; meta: string; blurb: string };

export function PracticeText({ tag, title, meta, blurb }: PracticeTextProps) {
  const styles = useStyles();
  return (
    <View style={styles.lines}>
      <Text style={styles.tag}>{tag}</Text>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.meta}>{meta}</Text>
      <Text style={styles.blurb}>{blurb}</Text>
    </View>
  );
}

type PracticeRowProps = PracticeTextProps & { icon: IconName; label: string; onPress: () => void };

export function PracticeRow({ icon, label, onPress, ...text }: PracticeRowProps) {
  const { colors } = useTheme();
  const cardStyles = useCardStyles();
  const styles = useStyles();
  return (
    <PressSurface
      accessibilityHint={[text.tag, text.meta, text.blurb].join(', ')}
      aria-label={label}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.85}
      style={[cardStyles.filled, styles.card]}
      contentStyle={styles.row}
    >
      <View style={styles.mark}>
        <Icon name={icon} size={22} color={colors.accentText} />
      </View>
      <View style={styles.grows}>
        <PracticeText {...text} />
      </View>
      <Icon name="chevron-right" color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { padding: 0 },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    mark: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 44,
      height: 44,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
    grows: { flex: 1 },
    lines: { gap: 2 },
    tag: { ...typography.caption, color: colors.accentText },
    title: { ...typography.h3, color: colors.textPrimary },
    meta: { ...typography.meta, color: colors.textSecondary },
    blurb: { ...typography.bodySmall, marginTop: 2, color: colors.textSecondary },
  }),
);
