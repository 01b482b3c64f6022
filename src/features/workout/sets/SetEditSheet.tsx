import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { extractErrorMessage } from '../../../api/http/errors';
import { TRAINING_ANALYTICS_KEY } from '../../../api/training/analytics';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import {
  deleteWorkoutSet,
  type SetChange,
  type SetLog,
  sessionSummaryQuery,
  updateWorkoutSet,
  workoutSessionQuery,
} from '../../../api/training/workoutSessions';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { useTranslate } from '../../../i18n/useTranslate';
import type { WeightUnit } from '../../../lib/measures/weight';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { DeleteAndSave } from '../../../ui/dialogs/DeleteAndSave';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { TextField } from '../../../ui/fields/TextField';
import { useIsMounted } from '../../../ui/screen/useIsMounted';
import { spacing } from '../../../ui/theme/theme';
import type { ChangeAnswer } from '../queue/createOfflineSets';
import { editSet, offlineSets, removeSet } from '../queue/offlineSets';
import { whenOnline } from '../queue/whenOnline';
import { type EditedSet, editedTexts, isTimedSet, type SetFault, setChange } from './setChange';

type SetEditSheetProps = {
  sessionId: string;
  /** The sheet is open as long as there is one. */
  set: SetLog | null;
  title?: string;
  /** Of a running workout: changes wait on the phone while there is no network. */
  offline?: boolean;
  onClose: () => void;
};

export function SetEditSheet({ set, title, ...form }: SetEditSheetProps) {
  const translate = useTranslate();
  const unit = useWorkoutSettings().data?.weightUnit ?? 'kg';
  const shown = useLastNonNull(set);
  return (
    <BottomSheet
      visible={set !== null}
      title={title ?? translate('ui.components.setEditSheet.title')}
      onClose={form.onClose}
      gap={spacing.md}
    >
      {shown && <SetEditForm key={shown.id} set={shown} unit={unit} {...form} />}
    </BottomSheet>
  );
}

type FormProps = Omit<SetEditSheetProps, 'set' | 'title'> & { set: SetLog; unit: WeightUnit };

function SetEditForm({ sessionId, set, unit, offline = false, onClose }: FormProps) {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const isMounted = useIsMounted();
  const [typedWeight, setTypedWeight] = useState<{ text: string; unit: WeightUnit } | null>(null);
  const [typedAmount, setTypedAmount] = useState<string | null>(null);
  const [fault, setFault] = useState<SetFault | null>(null);

  const stored = editedTexts(set, unit);
  const texts: EditedSet = {
    // The member's unit may come late: 60 typed as kilograms must not become 60 pounds.
    weight: typedWeight?.unit === unit ? typedWeight.text : stored.weight,
    amount: typedAmount ?? stored.amount,
  };

  // After a failure, too: it may be done with only the answer lost, or the set be gone.
  const onSettled = () => {
    cache.invalidateQueries({ queryKey: TRAINING_ANALYTICS_KEY });
    // What the queue sends, it has read again; the long history waits until the workout is closed.
    if (!offline) {
      cache.invalidateQueries({ queryKey: workoutSessionQuery(sessionId).queryKey });
      cache.invalidateQueries({ queryKey: workoutHistoryQuery().queryKey });
      cache.invalidateQueries({ queryKey: sessionSummaryQuery(sessionId).queryKey });
    }
  };
  const done = (message: string) => {
    toast.show(message, 'success');
    // The sheet may show another set by now.
    if (isMounted.current) onClose();
  };

  /** A change that follows its set on the first way to the server isn't waiting for a network. */
  const isKept = (answer: ChangeAnswer) => answer === 'queued' && offlineSets.statusOf(sessionId).waiting > 0;

  // Corrections that wait for a network are sent one after the other: the last one is what remains.
  const scope = { id: `set ${set.id}` };
  const save = useMutation({
    scope,
    mutationFn: async (change: SetChange): Promise<ChangeAnswer> => {
      if (offline) return editSet(sessionId, set.id, change);
      await whenOnline();
      await updateWorkoutSet(sessionId, set.id, change);
      return 'saved';
    },
    onSuccess: (answer) =>
      done(
        translate(
          isKept(answer) ? 'ui.components.setEditSheet.savedOffline' : 'ui.components.setEditSheet.updated',
        ),
      ),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.components.setEditSheet.updateError')), 'error'),
    onSettled,
  });

  const remove = useMutation({
    scope,
    mutationFn: async (): Promise<ChangeAnswer> => {
      if (offline) return removeSet(sessionId, set.id);
      await whenOnline();
      await deleteWorkoutSet(sessionId, set.id);
      return 'saved';
    },
    onSuccess: (answer) =>
      done(
        translate(
          isKept(answer) ? 'ui.components.setEditSheet.deletedOffline' : 'ui.components.setEditSheet.deleted',
        ),
      ),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.components.setEditSheet.deleteError')), 'error'),
    onSettled,
  });

  const submit = () => {
    const change = setChange(set, texts, unit);
    const wrong = typeof change === 'string' ? change : null;
    setFault(wrong);
    if (typeof change !== 'string') save.mutate(change);
  };
  const askToRemove = () =>
    confirmAction(
      translate('ui.components.setEditSheet.deleteConfirmTitle'),
      translate('ui.components.setEditSheet.deleteConfirmBody'),
      translate('ui.components.setEditSheet.delete'),
      () => remove.mutate(),
      true,
      translate('ui.components.setEditSheet.cancel'),
    );

  return (
    <>
      <TextField
        label={translate('ui.components.setEditSheet.weightLabel', { unit })}
        placeholder={translate('ui.components.setEditSheet.weightPlaceholder')}
        keyboardType="decimal-pad"
        selectTextOnFocus
        value={texts.weight}
        onChangeText={(text) => setTypedWeight({ text, unit })}
      />
      <TextField
        label={translate(
          isTimedSet(set) ? 'ui.components.setEditSheet.seconds' : 'ui.components.setEditSheet.reps',
        )}
        keyboardType="number-pad"
        selectTextOnFocus
        value={texts.amount}
        onChangeText={setTypedAmount}
        error={fault && translate(`ui.components.setEditSheet.${fault}`)}
      />
      <DeleteAndSave
        remove={{
          label: translate('ui.components.setEditSheet.delete'),
          isPending: remove.isPending,
          onPress: askToRemove,
        }}
        save={{
          label: translate('ui.components.setEditSheet.save'),
          isPending: save.isPending,
          onPress: submit,
        }}
      />
    </>
  );
}
