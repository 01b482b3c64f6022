import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import type { OnboardingRoutes } from '../../../navigation/routes';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { themed } from '../../../ui/theme/theme';
import { AboutYouScreen } from './AboutYouScreen';
import { AssessmentSummaryScreen } from './AssessmentSummaryScreen';
import { EquipmentScreen } from './EquipmentScreen';
import { FoodDietScreen } from './FoodDietScreen';
import { GoalsScreen } from './GoalsScreen';
import { HealthDataSkipScreen } from './HealthDataSkipScreen';
import { PlanGeneratingScreen } from './PlanGeneratingScreen';
import { SafetyScreen } from './SafetyScreen';
import { ScheduleScreen } from './ScheduleScreen';
import { TrainingLevelScreen } from './TrainingLevelScreen';
import { AnswersWhenSeen } from './wizard/AnswersWhenSeen';
import { OnboardingWizardProvider, useOnboardingWizard } from './wizard/OnboardingWizardProvider';

const Stack = createNativeStackNavigator<OnboardingRoutes>();

export const OnboardingStack = () => {
  const { user } = useAuth();
  if (!user) return null;
  return (
    <OnboardingWizardProvider key={user.id} memberId={user.id}>
      <Steps />
    </OnboardingWizardProvider>
  );
};

const Steps = () => {
  const styles = useStyles();
  const { isHydrated, resumeRouteName } = useOnboardingWizard();
  if (!isHydrated) {
    return (
      <View style={styles.loading}>
        <PageSpinner />
      </View>
    );
  }
  return (
    <Stack.Navigator
      initialRouteName={resumeRouteName}
      // Only going back puts a step in the place of another.
      screenOptions={{ headerShown: false, gestureEnabled: false, animationTypeForReplace: 'pop' }}
      screenLayout={({ children }) => <AnswersWhenSeen>{children}</AnswersWhenSeen>}
    >
      <Stack.Screen name="AboutYou" getComponent={() => AboutYouScreen} />
      <Stack.Screen name="Schedule" getComponent={() => ScheduleScreen} />
      <Stack.Screen name="Goals" getComponent={() => GoalsScreen} />
      <Stack.Screen name="TrainingLevel" getComponent={() => TrainingLevelScreen} />
      <Stack.Screen name="Equipment" getComponent={() => EquipmentScreen} />
      <Stack.Screen name="FoodDiet" getComponent={() => FoodDietScreen} />
      <Stack.Screen name="Safety" getComponent={() => SafetyScreen} />
      <Stack.Screen name="HealthDataSkip" getComponent={() => HealthDataSkipScreen} />
      <Stack.Screen name="AssessmentSummary" getComponent={() => AssessmentSummaryScreen} />
      <Stack.Screen
        name="PlanGenerating"
        getComponent={() => PlanGeneratingScreen}
        options={{ animationTypeForReplace: 'push' }}
      />
    </Stack.Navigator>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    loading: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  }),
);
