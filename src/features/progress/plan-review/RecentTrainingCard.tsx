import { View } from 'react-native';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import type { WorkoutSession } from '../../../api/training/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import { QueryView } from '../../../ui/screen/QueryView';
import { Text } from '../../../ui/text/Text';
import { FactCard, useFactStyles } from './FactCard';
import { recentWorkouts } from './reviewFacts';

export function RecentTrainingCard() {
  const styles = useFactStyles();
  const translate = useTranslate();
  return (
    <FactCard icon="dumbbell" title={translate('progress.review.recentTraining')}>
      <QueryView query={workoutHistoryQuery()}>
        {(history) => {
          const workouts = recentWorkouts(history);
          return workouts.length ? (
            workouts.map((workout) => <PastWorkout key={workout.id} workout={workout} />)
          ) : (
            <Text style={styles.quiet}>{translate('progress.review.noWorkouts')}</Text>
          );
        }}
      </QueryView>
    </FactCard>
  );
}

function PastWorkout({ workout }: { workout: WorkoutSession }) {
  const styles = useFactStyles();
  const translate = useTranslate();
  const { workoutName, programName, completedAt, totalSets } = workout;
  const facts = [
    completedAt && formatShortDate(completedAt),
    totalSets > 0 && translate('ui.progress.progressReview.sets', { count: totalSets }),
  ];
  return (
    <View style={styles.lines}>
      <Text style={styles.text}>{[workoutName, programName].filter(Boolean).join(' · ')}</Text>
      <Text style={styles.quiet}>{facts.filter(Boolean).join(' · ')}</Text>
    </View>
  );
}
