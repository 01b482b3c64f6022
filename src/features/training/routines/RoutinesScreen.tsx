import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { deleteRoutine, ROUTINES_KEY, type Routine, routinesQuery } from '../../../api/training/routines';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography } from '../../../ui/theme/theme';
import { RoutineCard } from './RoutineCard';
import { startRoutineWorkout } from './startRoutineWorkout';

/** The member's own lists of exercises, each a workout to start. */
export function RoutinesScreen({ navigation }: NativeStackScreenProps<TrainRoutes, 'Routines'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { show } = useToast();
  const cache = useQueryClient();
  const { data: routines, isError, refetch } = useQuery(routinesQuery());
  const [startingId, setStartingId] = useState<string | null>(null);

  const refresh = () => void cache.invalidateQueries({ queryKey: ROUTINES_KEY });

  const start = async ({ id }: Routine) => {
    setStartingId(id);
    try {
      const started = await startRoutineWorkout(cache, id);
      // Whoever has gone elsewhere meanwhile finds it on Today.
      if (navigation.isFocused()) navigation.navigate('ActiveWorkout', started);
    } catch (error) {
      show(extractErrorMessage(error, translate('ui.train.routines.startError')), 'error');
      // Another phone may have deleted it.
      refresh();
    } finally {
      setStartingId(null);
    }
  };

  const remove = async ({ id }: Routine) => {
    try {
      await deleteRoutine(id);
      show(translate('ui.train.routines.deletedToast'), 'success');
    } catch (error) {
      show(extractErrorMessage(error, translate('ui.train.routines.deleteError')), 'error');
    } finally {
      // Also after a failure: another phone may have changed the list.
      refresh();
    }
  };
  const askToRemove = (routine: Routine) =>
    confirmAction(
      translate('ui.train.routines.deleteConfirmTitle'),
      translate('ui.train.routines.deleteConfirmBody', { name: routine.name }),
      translate('ui.train.routines.delete'),
      () => void remove(routine),
      true,
      translate('ui.train.routines.cancel'),
    );

  const create = () => navigation.navigate('RoutineEditor');
  return (
    <ScreenContainer
      title={translate('ui.train.routines.title')}
      subtitle={translate('ui.train.routines.subtitle')}
      onBack={() => navigation.goBack()}
    >
      <Button label={translate('ui.train.routines.newRoutine')} onPress={create} />
      <Text style={styles.intro}>{translate('ui.train.routines.intro')}</Text>
      {routines?.map((routine) => (
        <RoutineCard
          key={routine.id}
          routine={routine}
          starting={startingId === routine.id}
          canStart={startingId === null}
          onStart={() => start(routine)}
          onEdit={() => navigation.navigate('RoutineEditor', { routineId: routine.id })}
          onDelete={() => askToRemove(routine)}
        />
      ))}
      {routines?.length === 0 && (
        <EmptyState
          title={translate('ui.train.routines.emptyTitle')}
          subtitle={translate('ui.train.routines.emptyBody')}
          actionLabel={translate('ui.train.routines.emptyAction')}
          onAction={create}
        />
      )}
      {!routines && isError && <ErrorState onRetry={refetch} />}
      {!routines && !isError && (
        <>
          <Skeleton height={84} borderRadius={radius.card} />
          <Skeleton height={84} borderRadius={radius.card} />
        </>
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ intro: { ...typography.bodySmall, color: colors.textMuted } }),
);
