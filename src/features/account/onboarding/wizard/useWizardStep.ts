import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback } from 'react';
import { BackHandler } from 'react-native';
import type { OnboardingRouteName, OnboardingRoutes } from '../../../../navigation/routes';
import { useOnboardingWizard } from './OnboardingWizardProvider';
import { onboardingStep, resumePointFor, stepAfter, stepBefore } from './wizardSteps';

/**
 * A screen's place in the wizard and the ways out of it. `step`, `total` and `onBack` go to the frame as they
 * are (the first step has no `onBack`); `goOn` remembers the next step as the point to resume at and opens it.
 */
export const useWizardStep = (route: OnboardingRouteName) => {
  const navigation = useNavigation<NativeStackNavigationProp<OnboardingRoutes>>();
  const { markScreenReached } = useOnboardingWizard();
  const before = stepBefore(route);

  /** A resumed wizard opens with one screen alone: the step before it then takes its place. */
  const openStepBefore = useCallback(() => {
    if (!before || navigation.canGoBack()) return false;
    navigation.replace(before);
    return true;
  }, [before, navigation]);

  // The phone's own back would otherwise leave the app where the one on screen leads to the step before.
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener('hardwareBackPress', openStepBefore);
      return () => subscription.remove();
    }, [openStepBefore]),
  );

  const goBack = () => {
    if (!openStepBefore()) navigation.goBack();
  };

  return {
    ...onboardingStep(route),
    onBack: before && goBack,
    goOn: () => {
      const next = stepAfter(route);
      markScreenReached(resumePointFor(next));
      navigation.navigate(next);
    },
  };
};
