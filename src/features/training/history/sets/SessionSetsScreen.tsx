import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { workoutHistoryQuery } from '../../../../api/training/workoutHistory';
import { type SetLog, workoutSessionQuery } from '../../../../api/training/workoutSessions';
import { useWorkoutSettings } from '../../../../api/training/workoutSettings';
import { workoutQuery } from '../../../../api/training/workouts';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../../ui/screen/Skeleton';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { useOfflineSets, useQueuedSession } from '../../../workout/queue/useOfflineSets';
import { SetEditSheet } from '../../../workout/sets/SetEditSheet';
import { exerciseSetGroups } from './exerciseSetGroups';
import { SetGroupCard } from './SetGroupCard';

type Props = NativeStackScreenProps<TrainRoutes, 'SessionSets'>;

/** The sets of one session, to be corrected long after they were logged. */
export function SessionSetsScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { sessionId, workoutName } = route.params;
  const stored = useQuery(workoutSessionQuery(sessionId));
  const queue = useOfflineSets(sessionId);
  const session = useQueuedSession(stored.data, queue);
  const workoutId = route.params.workoutId ?? session?.workoutId;
  const workout = useQuery({ ...workoutQuery(workoutId ?? ''), enabled: workoutId !== undefined });
  const unit = useWorkoutSettings().data?.weightUnit ?? 'kg';
  const [open, setOpen] = useState<{ set: SetLog; isQueued: boolean } | null>(null);

  // Past the queue, a correction would be overwritten by an older change that still waits in it.
  const isQueued = session?.status === 'in_progress' || queue.items.length > 0;
  const refreshHistoryLater = useHistoryRefresh();

  const groups = session && exerciseSetGroups(session, workout.data);
  return (
    <ScreenContainer
      title={translate('ui.train.sessionSets.title')}
      subtitle={workoutName}
      onBack={navigation.goBack}
    >
      {session?.status === 'in_progress' && (
        // However old: sets of a workout that is never finished count for nothing.
        <Button
          label={translate('ui.train.train.resume')}
          onPress={() => navigation.navigate('ActiveWorkout', { workoutId: session.workoutId, sessionId })}
        />
      )}
      <Text style={styles.hint}>{translate('ui.train.sessionSets.hint')}</Text>
      {!groups && (stored.isError ? <ErrorState onRetry={stored.refetch} /> : <Skeleton height={120} />)}
      {groups?.length === 0 && (
        <EmptyState
          title={translate('ui.train.sessionSets.emptyTitle')}
          subtitle={translate('ui.train.sessionSets.emptyBody')}
        />
      )}
      {groups?.map((group) => (
        <SetGroupCard
          key={group.key}
          group={group}
          unit={unit}
          onEdit={(set) => {
            setOpen({ set, isQueued });
            if (isQueued) refreshHistoryLater();
          }}
        />
      ))}
      <SetEditSheet
        sessionId={sessionId}
        set={open?.set ?? null}
        offline={open?.isQueued}
        onClose={() => setOpen(null)}
      />
    </ScreenContainer>
  );
}

/** The queue leaves the long history alone while a session is open. */
const useHistoryRefresh = () => {
  const cache = useQueryClient();
  const isStale = useRef(false);
  useEffect(
    () => () => {
      if (isStale.current) cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
    },
    [cache],
  );
  return () => {
    isStale.current = true;
  };
};

const useStyles = themed((colors) =>
  StyleSheet.create({ hint: { ...typography.bodySmall, color: colors.textMuted } }),
);
