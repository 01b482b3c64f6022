import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { isManagedByCoach } from '../../../api/coaching/coachPlan';
import { currentMealPlanQuery } from '../../../api/nutrition/mealPlans';
import { useTranslate } from '../../../i18n/useTranslate';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { ManagedByCoach, PlanFault } from './PlanNotes';
import { PlanView } from './PlanView';
import { useMealPlanBuild } from './useMealPlanBuild';

type MealPlanScreenProps = NativeStackScreenProps<FuelRoutes, 'MealPlan'>;

export function MealPlanScreen({ navigation }: MealPlanScreenProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const answer = useQuery(currentMealPlanQuery());
  const { data: plan } = answer;
  const failed = shouldShowError(answer);
  const [chosenDay, setChosenDay] = useState<number | null>(null);
  const { build, isBuilding, fault, isRefusedByCoach } = useMealPlanBuild(() => setChosenDay(null));
  const isCoached = isManagedByCoach(plan) || isRefusedByCoach;

  if (plan && !isBuilding && !failed) {
    return (
      <PlanView
        plan={plan}
        isCoached={isCoached}
        fault={fault}
        chosenDay={chosenDay}
        onChooseDay={setChosenDay}
        onBuild={build}
        onOpenRecipe={(recipeId) => navigation.navigate('RecipeDetail', { recipeId })}
      />
    );
  }
  return (
    <ScreenContainer title={translate('ui.fuel.mealPlan.title')}>
      {isBuilding ? (
        <View style={styles.waiting}>
          <PageSpinner />
          <Text aria-live="polite" style={styles.generating}>
            {translate('ui.fuel.mealPlan.generating')}
          </Text>
        </View>
      ) : failed ? (
        <ErrorState onRetry={answer.refetch} />
      ) : plan === undefined ? (
        <PageSpinner belowHeader />
      ) : (
        <>
          {fault && <PlanFault text={fault} />}
          {isCoached ? (
            <ManagedByCoach />
          ) : (
            <EmptyState
              title={translate('ui.fuel.mealPlan.emptyTitle')}
              subtitle={translate('ui.fuel.mealPlan.emptySubtitle')}
              actionLabel={translate('ui.fuel.mealPlan.generate')}
              onAction={build}
            />
          )}
        </>
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    waiting: { alignItems: 'center', gap: spacing.md, paddingVertical: 96 },
    generating: { ...typography.body, color: colors.textSecondary, textAlign: 'center' },
  }),
);
