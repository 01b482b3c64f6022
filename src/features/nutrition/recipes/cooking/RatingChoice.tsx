import { StyleSheet, View } from 'react-native';
import type { RecipeRating } from '../../../../api/nutrition/recipes';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { useRecipeRating } from './useRecipeRating';

const RECIPE_RATING_LEVELS: readonly { level: RecipeRating; label: TextKey }[] = [
  { level: 1, label: 'ui.fuel.recipeCookMode.ratingNotForMe' },
  { level: 2, label: 'ui.fuel.recipeCookMode.ratingOkay' },
  { level: 3, label: 'ui.fuel.recipeCookMode.ratingGood' },
  { level: 4, label: 'ui.fuel.recipeCookMode.ratingLovedIt' },
];

/** A second press on the chosen level takes the rating back. */
export function RatingChoice({ recipeId }: { recipeId: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { rating, rate } = useRecipeRating(recipeId);
  const question = translate('ui.fuel.recipeCookMode.howWasIt');
  return (
    <View style={styles.choice}>
      <Heading>{question}</Heading>
      <View role="radiogroup" aria-label={question} style={styles.levels}>
        {RECIPE_RATING_LEVELS.map(({ level, label }) => {
          const selected = level === rating;
          return (
            <PressSurface
              key={level}
              role="radio"
              selected={selected}
              onPress={() => rate(level)}
              radius={radius.pill}
              pressedOpacity={0.85}
              style={[styles.level, selected && styles.chosen]}
              contentStyle={styles.levelContent}
            >
              <Text style={[styles.label, selected && styles.chosenLabel]}>{translate(label)}</Text>
            </PressSurface>
          );
        })}
      </View>
      <Text style={styles.note}>{translate('ui.fuel.recipeCookMode.onlyYou')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    choice: { gap: 12 },
    levels: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    level: { flexBasis: '40%', flexGrow: 1, borderWidth: 1, borderColor: colors.outlineVariant },
    chosen: { borderColor: colors.accent, backgroundColor: colors.accent },
    levelContent: {
      minHeight: 56,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
    },
    label: { fontFamily: fonts.bodySemi, fontSize: 16, textAlign: 'center', color: colors.textPrimary },
    chosenLabel: { color: colors.textOnAccent },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
