import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { fonts, radius, spacing, themed, typography } from '../theme/theme';

type LevelCardProps = {
  title: string;
  /** A few words beside the title. */
  tag: string;
  description: string;
  selected: boolean;
  onPress: () => void;
};

export function LevelCard({ title, tag, description, selected, onPress }: LevelCardProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="radio"
      aria-label={`${title}, ${tag}, ${description}`}
      selected={selected}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.88}
      style={[styles.card, selected && styles.selectedCard]}
      contentStyle={styles.content}
    >
      <View style={[styles.rail, selected && styles.selectedRail]} />
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.tag}>{tag}</Text>
        </View>
        <Text style={styles.description}>{description}</Text>
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    selectedCard: { backgroundColor: colors.accentSoft },
    content: { flexDirection: 'row', gap: spacing.md, padding: spacing.md },
    rail: { width: 3, borderRadius: 2, backgroundColor: colors.surfaceHigh },
    selectedRail: { backgroundColor: colors.accent },
    texts: { flex: 1, gap: spacing.xs },
    firstLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: spacing.sm },
    title: { ...typography.h3, fontSize: 15, color: colors.textPrimary },
    tag: { fontFamily: fonts.bodyMedium, fontSize: 13, lineHeight: 18, color: colors.accentText },
    description: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  }),
);
