import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { ROUTINES_KEY, routinesQuery } from '../../../api/training/routines';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { closePage } from '../../../navigation/closePage';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { settleDeleted } from '../../../ui/dialogs/settleDeleted';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { createRoutineSaver } from './createRoutineSaver';
import { type ChangeDraftList, DraftExerciseCard } from './DraftExerciseCard';
import { RoutineExercisePicker } from './RoutineExercisePicker';
import { picked, type RoutineDraft } from './routineDraft';
import { startRoutineWorkout } from './startRoutineWorkout';

type RoutineEditorProps = NativeStackScreenProps<TrainRoutes, 'RoutineEditor'> & {
  /** Absent for a new routine. */
  routineId?: string;
  /** What the form begins with. */
  draft: RoutineDraft;
};

export function RoutineEditor({ routineId, draft: first, navigation, route }: RoutineEditorProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { show } = useToast();
  const cache = useQueryClient();
  const [save] = useState(() =>
    createRoutineSaver(
      routineId ? { id: routineId, draft: first } : undefined,
      cache.getQueryData(routinesQuery().queryKey),
    ),
  );
  const [draft, setDraft] = useState(first);
  useKeepScreenOpen(draft !== first);
  const [hasNameError, setHasNameError] = useState(false);
  const [isPicking, setIsPicking] = useState(false);
  const [busy, setBusy] = useState<'saving' | 'starting' | null>(null);
  const nameField = useRef<TextInput>(null);
  const { exercises } = draft;
  const isEmpty = exercises.length === 0;

  const latest = useRef(draft);
  useEffect(() => {
    latest.current = draft;
  }, [draft]);
  /** What was changed while the answer was on its way is still to be saved. */
  const close = () => {
    if (latest.current === draft) closePage({ navigation, route });
  };

  const changeList = useCallback<ChangeDraftList>(
    (change) => setDraft((current) => ({ ...current, exercises: change(current.exercises) })),
    [],
  );

  const run = async (kind: 'saving' | 'starting', work: () => Promise<void>, failure: string) => {
    const isNameless = !draft.name.trim();
    setHasNameError(isNameless);
    if (isNameless) {
      // Below a long list the field, and what is said under it, are out of sight. A phone only scrolls there as it gets the focus,
      // which it may still have.
      nameField.current?.blur();
      nameField.current?.focus();
      return;
    }
    setBusy(kind);
    try {
      await work();
    } catch (error) {
      if (settleDeleted(error, { close, saveAgain: () => void run(kind, work, failure) })) return;
      show(extractErrorMessage(error, failure), 'error');
    } finally {
      setBusy(null);
      void cache.invalidateQueries({ queryKey: ROUTINES_KEY });
    }
  };

  const saveOnly = () =>
    run(
      'saving',
      async () => {
        await save(draft);
        show(
          translate(
            routineId ? 'ui.train.routineEditor.updatedToast' : 'ui.train.routineEditor.createdToast',
          ),
          'success',
        );
        close();
      },
      translate('ui.train.routineEditor.saveError'),
    );

  const saveAndStart = () =>
    run(
      'starting',
      async () => {
        const { id } = await save(draft);
        const started = await startRoutineWorkout(cache, id);
        // Whoever has gone elsewhere meanwhile finds it on Today.
        if (!navigation.isFocused()) close();
        else if (latest.current === draft) navigation.replace('ActiveWorkout', started);
      },
      translate('ui.train.routineEditor.startError'),
    );

  return (
    <ScreenContainer
      title={translate(routineId ? 'ui.train.routineEditor.editTitle' : 'ui.train.routineEditor.newTitle')}
      onBack={() => navigation.goBack()}
    >
      <TextField
        ref={nameField}
        label={translate('ui.train.routineEditor.nameLabel')}
        placeholder={translate('ui.train.routineEditor.namePlaceholder')}
        value={draft.name}
        onChangeText={(name) => setDraft({ ...draft, name })}
        maxLength={MAX_TEXT_LENGTH.routineName}
        error={hasNameError ? translate('ui.train.routineEditor.nameRequired') : null}
      />
      <TextField
        label={translate('ui.train.routineEditor.notesLabel')}
        placeholder={translate('ui.train.routineEditor.notesPlaceholder')}
        value={draft.notes}
        onChangeText={(notes) => setDraft({ ...draft, notes })}
        maxLength={MAX_TEXT_LENGTH.routineNotes}
        multiline
      />
      <Heading size="h2">{translate('ui.train.routineEditor.exercisesHeading')}</Heading>
      {isEmpty && <Text style={styles.note}>{translate('ui.train.routineEditor.noExercises')}</Text>}
      {exercises.map((exercise, index) => (
        <DraftExerciseCard
          key={exercise.key}
          exercise={exercise}
          index={index}
          isLast={index === exercises.length - 1}
          changeList={changeList}
        />
      ))}
      <Button
        variant="secondary"
        label={translate('ui.train.routineEditor.addExercise')}
        onPress={() => setIsPicking(true)}
      />
      <Button
        label={translate(
          routineId ? 'ui.train.routineEditor.saveChanges' : 'ui.train.routineEditor.createRoutine',
        )}
        loading={busy === 'saving'}
        disabled={busy === 'starting'}
        onPress={saveOnly}
      />
      <Button
        variant="secondary"
        label={translate('ui.train.routineEditor.saveAndStart')}
        loading={busy === 'starting'}
        disabled={isEmpty || busy === 'saving'}
        onPress={saveAndStart}
      />
      {isEmpty && <Text style={styles.note}>{translate('ui.train.routineEditor.needExercise')}</Text>}
      <RoutineExercisePicker
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        onPick={(exercise) => {
          changeList((rows) => [...rows, picked(exercise)]);
          setIsPicking(false);
        }}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { ...typography.bodySmall, color: colors.textMuted },
  }),
);
