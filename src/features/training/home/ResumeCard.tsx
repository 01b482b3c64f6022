import { type NavigationProp, useIsFocused, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type WorkoutSession, workoutSessionQuery } from '../../../api/training/workoutSessions';
import { workoutQuery } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { useOffline } from '../../../ui/screen/useOffline';
import { offlineSets } from '../../workout/queue/offlineSets';
import { withQueuedChanges } from '../../workout/queue/queuedSession';
import { withProgram } from '../next/workoutTexts';

export function ResumeCard({ session }: { session: WorkoutSession }) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { id: sessionId, workoutId, workoutName, programName, totalSets } = session;
  // Without a network, the history is as old as the start; the workout itself has been kept up to date. It is looked up
  // at each return, since following it would draw this card at every set that is logged above it.
  const offline = useOffline();
  const isFocused = useIsFocused();
  const cache = useQueryClient();
  const isLookedUp = offline && isFocused;
  const saved = isLookedUp ? cache.getQueryData(workoutSessionQuery(sessionId).queryKey) : undefined;
  // Begun on another phone, it can't be gone on with: nothing could be logged.
  const isElsewhere = isLookedUp && !(saved && cache.getQueryData(workoutQuery(workoutId).queryKey));
  const logged = withQueuedChanges(saved, offlineSets.statusOf(sessionId).items);
  const count = logged?.setLogs.length ?? totalSets;
  return (
    <ActionCard
      highlighted
      eyebrow={translate('ui.train.train.inProgress')}
      title={workoutName}
      text={withProgram(programName, translate('ui.train.train.inProgressSets', { count }))}
      note={isElsewhere ? translate('ui.train.train.resumeNeedsNetwork') : undefined}
    >
      <Button
        size="compact"
        label={translate('ui.train.train.resume')}
        disabled={isElsewhere}
        onPress={() => navigate('ActiveWorkout', { workoutId, sessionId })}
        style={styles.resume}
      />
    </ActionCard>
  );
}

const styles = StyleSheet.create({ resume: { flexGrow: 1 } });
