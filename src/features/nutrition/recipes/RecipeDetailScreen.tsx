import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type Recipe, recipeQuery } from '../../../api/nutrition/recipes';
import { useSavedRecipes } from '../../../api/nutrition/useSavedRecipes';
import { useTranslate } from '../../../i18n/useTranslate';
import { optionLabel } from '../../../lib/account/optionLabels';
import { capitalized } from '../../../lib/capitalized';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { InfoCard } from '../../../ui/cards/InfoCard';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { MediaVideo as RecipeVideo } from '../../../ui/video/MediaVideo';
import { hasVideo } from '../../../ui/video/videoClip';
import { IngredientChecklist, type Ticks } from './IngredientChecklist';
import { MacroChip } from './MacroChip';
import { RecipeMethod } from './RecipeMethod';
import { RecipePicture } from './RecipePicture';
import { SaveHeart } from './SaveHeart';
import { useLogRecipe } from './useLogRecipe';

type RecipeDetailScreenProps = NativeStackScreenProps<FuelRoutes, 'RecipeDetail'>;

export function RecipeDetailScreen(screen: RecipeDetailScreenProps) {
  const translate = useTranslate();
  const { recipeId } = screen.route.params;
  const answer = useQuery(recipeQuery(recipeId));
  const failed = shouldShowError(answer);
  // Kept here, so that a failure to load the recipe anew doesn't cost them.
  const [ticked, setTicked] = useState<Ticks>(new Set());
  if (answer.data && !failed) {
    return <RecipePage recipe={answer.data} ticked={ticked} onTick={setTicked} {...screen} />;
  }
  return (
    <ScreenContainer title={translate('ui.fuel.recipeDetail.title')} onBack={screen.navigation.goBack}>
      <WaitingState failed={failed} onRetry={answer.refetch} />
    </ScreenContainer>
  );
}

type RecipePageProps = RecipeDetailScreenProps & {
  recipe: Recipe;
  ticked: Ticks;
  onTick: (ticked: Ticks) => void;
};

function RecipePage({ recipe, ticked, onTick, navigation, route }: RecipePageProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { isSaved, toggle } = useSavedRecipes();
  const { log, isLogging } = useLogRecipe({ navigation, route });
  const { id, name, calories, proteinG, carbsG, fatG, ingredients = [], instructions = [] } = recipe;
  const saved = isSaved(id);
  const { data: profile } = useQuery(onboardingProfileQuery());
  // No list offers such a dish, but it may have been saved before the member told of the allergy.
  const harmful = recipe.allergens?.filter((allergen) => profile?.allergens?.includes(allergen)) ?? [];
  const grams = (value: number) => translate('ui.fuel.recipeDetail.gramsValue', { value });
  return (
    <ScreenContainer
      scroll={false}
      header={
        <View style={styles.top}>
          <HeaderIconButton
            icon="arrow-left"
            label={translate('ui.fuel.recipeDetail.back')}
            onPress={navigation.goBack}
          />
          <SaveHeart
            saved={saved}
            label={translate(
              saved ? 'ui.fuel.recipeDetail.removeFromSaved' : 'ui.fuel.recipeDetail.saveRecipe',
            )}
            onPress={() => toggle(id)}
          />
        </View>
      }
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={screenFrame.room}
        contentContainerStyle={screenFrame.body}
      >
        {hasVideo(recipe) ? (
          <View style={styles.video}>
            <RecipeVideo
              video={recipe.video}
              aspectRatio={16 / 10}
              poster={recipe.imageUrl}
              label={translate('ui.fuel.recipeDetail.recipeVideo')}
            />
          </View>
        ) : (
          <RecipePicture imageUrl={recipe.imageUrl} iconSize={64} style={styles.picture} />
        )}
        <Heading level={1} size="h1">
          {name}
        </Heading>
        <View style={styles.macros}>
          <MacroChip
            label={translate('ui.fuel.recipeDetail.calories')}
            value={translate('ui.fuel.recipeDetail.kcalValue', { value: calories })}
            color="textPrimary"
          />
          <MacroChip
            label={translate('ui.fuel.recipeDetail.protein')}
            value={grams(proteinG)}
            color="successText"
          />
          <MacroChip
            label={translate('ui.fuel.recipeDetail.carbs')}
            value={grams(carbsG)}
            color="accentText"
          />
          <MacroChip label={translate('ui.fuel.recipeDetail.fat')} value={grams(fatG)} color="warningText" />
        </View>
        <Text style={styles.serving}>
          {translate('ui.fuel.recipeDetail.perServingLine', {
            mealType: translate(`ui.fuel.recipeDetail.mealType${capitalized(recipe.mealType)}`),
            minutes: recipe.prepTimeMinutes,
          })}
        </Text>
        {harmful.length > 0 && (
          <InfoCard
            tone="danger"
            title={translate('ui.more.foodPreferences.allergiesHeader')}
            body={harmful.map(optionLabel).join(', ')}
          />
        )}
        {ingredients.length > 0 && (
          <IngredientChecklist ingredients={ingredients} ticked={ticked} onTick={onTick} />
        )}
        {instructions.length > 0 && (
          <RecipeMethod
            steps={instructions}
            onCook={() => navigation.navigate('RecipeCookMode', { recipeId: id })}
          />
        )}
        {ingredients.length + instructions.length === 0 && (
          <Text style={styles.noMethod}>{translate('ui.fuel.recipeDetail.noMethod')}</Text>
        )}
      </ScrollView>
      <View style={styles.footer}>
        <Button
          label={translate(isLogging ? 'ui.fuel.recipeDetail.logging' : 'ui.fuel.recipeDetail.logThisMeal')}
          onPress={() => {
            if (!isLogging) log(recipe);
          }}
          style={isLogging && styles.logging}
        />
      </View>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    top: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      minHeight: 56,
      marginLeft: -spacing.sm,
    },
    video: { borderRadius: radius.large, overflow: 'hidden' },
    picture: { width: '100%', aspectRatio: 16 / 10, borderRadius: radius.large },
    macros: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    serving: { ...typography.bodySmall, color: colors.textSecondary },
    noMethod: { ...typography.body, color: colors.textSecondary },
    footer: { paddingVertical: spacing.sm },
    logging: { opacity: 0.6 },
  }),
);
