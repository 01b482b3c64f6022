import { StyleSheet, View } from 'react-native';
import type { Difficulty } from '../../../api/training/exercises';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed, typography } from '../../../ui/theme/theme';
import { capitalised } from '../../exercise-picker/capitalised';

type DifficultyBadgeProps = {
  difficulty: Difficulty;
  /** On a page of its own the middle one warns; in a list it would shout. */
  warns?: boolean;
};

export function DifficultyBadge({ difficulty, warns = false }: DifficultyBadgeProps) {
  const colors = useDifficultyColors();
  const color = colors[warns && difficulty === 'intermediate' ? 'warning' : difficulty];
  return (
    <View style={[styles.badge, { borderColor: color }]}>
      <Text style={[styles.label, { color }]}>{capitalised(difficulty)}</Text>
    </View>
  );
}

const useDifficultyColors = themed((colors) => ({
  beginner: colors.successText,
  intermediate: colors.accentText,
  warning: colors.warningText,
  advanced: colors.orange,
}));

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 6, paddingVertical: 1, borderWidth: 1, borderRadius: radius.pill },
  label: { ...typography.caption, fontFamily: fonts.bodySemi },
});
