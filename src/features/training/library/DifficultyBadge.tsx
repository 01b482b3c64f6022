import { StyleSheet, View } from 'react-native';
import type { Difficulty } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, themed, typography } from '../../../ui/theme/theme';

type DifficultyBadgeProps = {
  difficulty: Difficulty;
  /** On a page of its own the middle one warns; in a list it would shout. */
  warns?: boolean;
};

export function DifficultyBadge({ difficulty, warns = false }: DifficultyBadgeProps) {
  useTranslate(); // its words follow the language
  const colors = useDifficultyColors();
  const color = colors[warns && difficulty === 'intermediate' ? 'warning' : difficulty];
  return (
    <View style={[styles.badge, { borderColor: color }]}>
      <Text style={[styles.label, { color }]}>{exerciseWord(difficulty)}</Text>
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
