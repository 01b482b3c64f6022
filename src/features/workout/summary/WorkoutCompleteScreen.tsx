import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { sessionSummaryQuery } from '../../../api/training/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import { openTab } from '../../../navigation/openInTab';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { SafeArea } from '../../../ui/screen/SafeArea';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { spacing } from '../../../ui/theme/theme';
import { CompletionBand } from './CompletionBand';
import { FeelCard } from './FeelCard';
import { WorkoutFigures } from './WorkoutFigures';

/** What a member has just done, and how it felt. */
export function WorkoutCompleteScreen({
  navigation,
  route,
}: NativeStackScreenProps<TrainRoutes, 'WorkoutComplete'>) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const { sessionId, workoutName } = route.params;
  const { data: summary, isError, refetch } = useQuery(sessionSummaryQuery(sessionId));
  const close = () => exitTaskToHome(navigation, 'TrainDashboard');
  const planRecovery = () => {
    navigation.dispatch(openTab('Recover'));
    // Whoever hasn't said yet how it felt finds the question when they come back.
    if (summary?.feel) close();
  };
  return (
    <SafeArea edges={['top', 'bottom']} style={screenFrame.screen}>
      <ScrollView showsVerticalScrollIndicator={false} style={screenFrame.room}>
        <CompletionBand workoutName={workoutName} />
        <View style={[screenFrame.column, styles.body]}>
          {summary ? (
            <>
              <WorkoutFigures summary={summary} onPlanRecovery={planRecovery} />
              <FeelCard sessionId={sessionId} summary={summary} />
            </>
          ) : (
            <WaitingState failed={isError} onRetry={refetch} />
          )}
        </View>
      </ScrollView>
      {/* They come with a late answer, where a finger that finishes the workout may be tapping again. */}
      <EarlyTapGuard>
        <View style={[screenFrame.column, styles.footer]}>
          <Button label={translate('ui.train.workoutComplete.backButton')} onPress={close} />
          <Button
            variant="text"
            label={translate('ui.train.workoutComplete.reviewSets')}
            onPress={() => navigation.navigate('SessionSets', { sessionId, workoutName })}
          />
        </View>
      </EarlyTapGuard>
    </SafeArea>
  );
}

const styles = StyleSheet.create({
  body: { gap: spacing.md, paddingVertical: spacing.md },
  footer: { gap: spacing.xs, paddingTop: spacing.sm },
});
