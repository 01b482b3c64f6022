import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { ROUTINES_KEY, type Routine, routinesQuery } from '../../../api/training/routines';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { createRoutineAdding } from './createRoutineAdding';

type AddToRoutineSheetProps = {
  exerciseId: string;
  visible: boolean;
  onClose: () => void;
  onCreate: () => void;
};

/** Puts an exercise into one of the member's routines, or leads to a new one. */
export function AddToRoutineSheet({ exerciseId, visible, onClose, onCreate }: AddToRoutineSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { show } = useToast();
  const cache = useQueryClient();
  const { data: routines, isPending, isError, refetch } = useQuery({ ...routinesQuery(), enabled: visible });
  const [addTo] = useState(() => createRoutineAdding(exerciseId));
  const [adding, setAdding] = useState(false);
  /** Whoever closes the sheet meanwhile, and opens it anew, isn't done with it when the answer comes. */
  const isWaiting = useRef(false);

  const close = () => {
    isWaiting.current = false;
    onClose();
  };
  const add = async (routineId: string) => {
    isWaiting.current = true;
    setAdding(true);
    try {
      const { name } = await addTo(routineId);
      if (isWaiting.current) close();
      show(translate('ui.train.exerciseDetail.addedTo', { name }), 'success');
    } catch (error) {
      show(extractErrorMessage(error, translate('ui.train.exerciseDetail.addError')), 'error');
    } finally {
      setAdding(false);
      void cache.invalidateQueries({ queryKey: ROUTINES_KEY });
    }
  };

  return (
    <BottomSheet visible={visible} title={translate('ui.train.exerciseDetail.pickerTitle')} onClose={close}>
      {isPending && <PageSpinner />}
      {!routines && isError && <ErrorState onRetry={refetch} />}
      {routines?.map((routine) => (
        <RoutineRow key={routine.id} routine={routine} disabled={adding} onPress={() => add(routine.id)} />
      ))}
      {routines?.length === 0 && (
        <Text style={styles.none}>{translate('ui.train.exerciseDetail.noRoutines')}</Text>
      )}
      <Button
        variant="secondary"
        label={translate('ui.train.exerciseDetail.createRoutine')}
        onPress={onCreate}
        style={styles.create}
      />
    </BottomSheet>
  );
}

type RoutineRowProps = { routine: Routine; disabled: boolean; onPress: () => void };

function RoutineRow({ routine: { name, exercises }, disabled, onPress }: RoutineRowProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <PressSurface
      aria-label={translate('ui.train.exerciseDetail.addToA11y', { name })}
      disabled={disabled}
      onPress={onPress}
      radius={radius.card}
      ringOffset={-2}
      pressedOpacity={0.8}
      style={[styles.card, disabled && styles.disabled]}
      contentStyle={styles.row}
    >
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.count}>
        {translate('ui.train.exerciseDetail.routineExercises', { number: exercises.length })}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surfaceRaised },
    disabled: { opacity: 0.5 },
    row: {
      justifyContent: 'center',
      minHeight: touch.min + 12,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    name: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    count: { ...typography.meta, color: colors.textSecondary },
    none: { ...typography.bodySmall, color: colors.textSecondary },
    create: { marginTop: spacing.sm },
  }),
);
