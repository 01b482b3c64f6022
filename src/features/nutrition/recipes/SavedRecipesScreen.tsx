import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { savedRecipesQuery } from '../../../api/nutrition/savedRecipes';
import { useSavedRecipes } from '../../../api/nutrition/useSavedRecipes';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { ListRow } from '../../../ui/cards/ListRow';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { QueryView } from '../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { spacing, useTheme } from '../../../ui/theme/theme';
import { SaveHeart } from './SaveHeart';

type SavedRecipesScreenProps = NativeStackScreenProps<MoreRoutes, 'SavedRecipes'>;

export function SavedRecipesScreen({ navigation }: SavedRecipesScreenProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { toggle } = useSavedRecipes();
  return (
    <RecoverShell title={translate('ui.more.savedRecipes.title')} centered onBack={navigation.goBack}>
      <QueryView
        query={savedRecipesQuery()}
        errorMessage={translate('ui.more.savedRecipes.loadError')}
        waiting={<SkeletonCard lines={3} />}
      >
        {(recipes) =>
          recipes.length === 0 ? (
            <View>
              <EmptyState
                title={translate('ui.more.savedRecipes.emptyTitle')}
                subtitle={translate('ui.more.savedRecipes.emptySubtitle')}
              />
              <Button
                label={translate('ui.more.savedRecipes.browseRecipes')}
                onPress={() => navigation.dispatch(openInTab('Fuel', 'Recipes'))}
              />
            </View>
          ) : (
            recipes.map(({ id, name, imageUrl, calories, prepTimeMinutes }) => (
              <View key={id}>
                <ListRow
                  title={name}
                  subtitle={translate('ui.more.savedRecipes.recipeMeta', {
                    calories,
                    minutes: prepTimeMinutes,
                  })}
                  imageUrl={imageUrl ?? undefined}
                  icon="utensils"
                  tint={colors.pink}
                  tintSoft={`${colors.pink}1F`}
                  onPress={() => navigation.dispatch(openInTab('Fuel', 'RecipeDetail', { recipeId: id }))}
                  right={<View style={styles.heartRoom} />}
                />
                {/* Beside the row and not within it: a screen reader finds no button in another. */}
                <View style={styles.heart}>
                  <SaveHeart
                    saved
                    label={translate('ui.more.savedRecipes.removeA11y', { name })}
                    onPress={() => toggle(id)}
                  />
                </View>
              </View>
            ))
          )
        }
      </QueryView>
    </RecoverShell>
  );
}

const styles = StyleSheet.create({
  heartRoom: { width: 40 },
  heart: { position: 'absolute', top: 0, bottom: 0, right: spacing.md, justifyContent: 'center' },
});
