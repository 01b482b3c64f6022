import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Recipe } from '../../../api/nutrition/recipes';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { RecipePicture } from './RecipePicture';
import { SaveHeart } from './SaveHeart';

type RecipeTileProps = {
  recipe: Recipe;
  saved: boolean;
  onOpen: (recipeId: string) => void;
  onToggleSaved: (recipeId: string) => void;
};

/** Drawn anew only when its own heart changes: the grid may hold hundreds. */
export const RecipeTile = memo(function RecipeTile({
  recipe,
  saved,
  onOpen,
  onToggleSaved,
}: RecipeTileProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  const { id, name, calories, imageUrl } = recipe;
  return (
    <View style={styles.cell}>
      <PressSurface
        aria-label={translate('ui.fuel.recipes.recipeA11y', { name, kcal: calories })}
        onPress={() => onOpen(id)}
        radius={radius.card}
        pressedOpacity={0.85}
        style={styles.tile}
      >
        <RecipePicture imageUrl={imageUrl} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={lines} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.calories}>
            {translate('ui.fuel.recipes.kcalPerServing', { value: calories })}
          </Text>
        </View>
      </PressSurface>
      <SaveHeart
        saved={saved}
        label={translate(saved ? 'ui.fuel.recipes.removeSavedA11y' : 'ui.fuel.recipes.saveA11y', { name })}
        onPress={() => onToggleSaved(id)}
        style={styles.heart}
      />
    </View>
  );
});

const GAP = 12;

const useStyles = themed((colors) =>
  StyleSheet.create({
    // Half of the row whether or not another tile stands beside it.
    cell: { width: '50%', paddingHorizontal: GAP / 2, paddingBottom: GAP },
    tile: { flexGrow: 1, backgroundColor: colors.surface },
    picture: {
      width: '100%',
      aspectRatio: 4 / 3,
      borderTopLeftRadius: radius.card,
      borderTopRightRadius: radius.card,
    },
    texts: { gap: 2, padding: 12, paddingTop: spacing.sm },
    name: { ...typography.h3, fontSize: 15, lineHeight: 20, color: colors.textPrimary },
    calories: { ...typography.meta, color: colors.textSecondary },
    heart: { position: 'absolute', top: spacing.sm, right: spacing.sm + GAP / 2 },
  }),
);
