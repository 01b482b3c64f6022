import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type Recipe, recipeQuery } from '../../../../api/nutrition/recipes';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { FuelRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../../ui/screen/WaitingState';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { useLogRecipe } from '../useLogRecipe';
import { CookingHeader } from './CookingHeader';
import { CookingStep } from './CookingStep';
import type { CookTimer } from './cookTimer';
import { FinishPage } from './FinishPage';

type RecipeCookModeScreenProps = NativeStackScreenProps<FuelRoutes, 'RecipeCookMode'>;

/** Where the cook is. The page after the last step is the finish. */
type Cooking = { place: number; timer: CookTimer; isVideoShown: boolean };

export function RecipeCookModeScreen(screen: RecipeCookModeScreenProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const answer = useQuery(recipeQuery(screen.route.params.recipeId));
  const { data: recipe } = answer;
  const failed = shouldShowError(answer);
  // Kept here, so that a failure to load the recipe anew costs neither the place nor a running timer.
  const [cooking, setCooking] = useState<Cooking>({ place: 0, timer: null, isVideoShown: false });
  if (failed || !recipe) {
    return (
      <ScreenContainer title={translate('ui.fuel.recipeCookMode.title')} onBack={screen.navigation.goBack}>
        <WaitingState failed={failed} onRetry={answer.refetch} />
      </ScreenContainer>
    );
  }
  if (!recipe.instructions?.length) {
    return (
      <ScreenContainer title={recipe.name}>
        <Text style={styles.noMethod}>{translate('ui.fuel.recipeCookMode.noMethod')}</Text>
        <Button label={translate('ui.fuel.recipeCookMode.backToRecipe')} onPress={screen.navigation.goBack} />
      </ScreenContainer>
    );
  }
  return (
    <CookingPages
      {...screen}
      recipe={recipe}
      steps={recipe.instructions}
      cooking={cooking}
      onChange={(change) => setCooking({ ...cooking, ...change })}
    />
  );
}

type CookingPagesProps = RecipeCookModeScreenProps & {
  recipe: Recipe;
  steps: readonly string[];
  cooking: Cooking;
  onChange: (change: Partial<Cooking>) => void;
};

function CookingPages({ navigation, route, recipe, steps, cooking, onChange }: CookingPagesProps) {
  const translate = useTranslate();
  const { log, isLogging } = useLogRecipe({ navigation, route });
  const { timer, isVideoShown } = cooking;
  const place = Math.min(cooking.place, steps.length);
  const isFinished = place === steps.length;
  const goTo = (next: number) => onChange({ place: next, timer: null });
  return (
    <ScreenContainer
      scroll={false}
      edges={['top', 'bottom']}
      header={
        <CookingHeader
          place={place}
          steps={steps.length}
          backLabel={translate(
            isFinished ? 'ui.fuel.recipeCookMode.backToLastStep' : 'ui.fuel.recipeCookMode.closeCookingMode',
          )}
          onBack={() => (isFinished ? goTo(place - 1) : navigation.goBack())}
        />
      }
    >
      {isFinished ? (
        <FinishPage recipe={recipe} isLogging={isLogging} onLog={() => log(recipe)} />
      ) : (
        <CookingStep
          recipe={recipe}
          steps={steps}
          place={place}
          onPlace={goTo}
          timer={timer}
          onTimer={(next) => onChange({ timer: next })}
          isVideoShown={isVideoShown}
          onToggleVideo={() => onChange({ isVideoShown: !isVideoShown })}
        />
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ noMethod: { ...typography.body, color: colors.textSecondary } }),
);
