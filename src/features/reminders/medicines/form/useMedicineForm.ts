import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { saveAndRefresh } from '../../../../api/cache/saveAndRefresh';
import { createFormSaver } from '../../../../api/createFormSaver';
import {
  createMedication,
  deleteMedication,
  fetchMedications,
  MEDICATIONS_KEY,
  type Medication,
  medicationsQuery,
  updateMedication,
} from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import { localDateString } from '../../../../lib/dates/localDate';
import { settleDeleted } from '../../../../ui/dialogs/settleDeleted';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { requestNotificationPermissions } from '../../permission/requestNotificationPermissions';
import { isSameMedicine, type MedicineDraft, medicineDraft, medicineInput, WHEN } from './medicineDraft';

const REQUESTS = {
  create: createMedication,
  update: updateMedication,
  list: fetchMedications,
  isSame: isSameMedicine,
  inputOf: (medicine: Medication) => medicineInput(medicineDraft(medicine, localDateString()), medicine.form),
  together: WHEN,
};

/** Saves and deletes what the form holds, and closes it after that. */
export const useMedicineForm = (
  medicine: Medication | undefined,
  draft: MedicineDraft,
  { close }: { close: () => void },
) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const [sendInput] = useState(() =>
    createFormSaver(
      REQUESTS,
      medicine && { id: medicine.id, input: medicineInput(draft, medicine.form) },
      cache.getQueryData(medicationsQuery().queryKey),
    ),
  );
  const latest = useRef(draft);
  useEffect(() => {
    latest.current = draft;
  }, [draft]);

  const saving = useMutation({
    mutationFn: (sent: MedicineDraft) =>
      saveAndRefresh(cache, [MEDICATIONS_KEY], () => sendInput(medicineInput(sent, medicine?.form ?? null))),
    onSuccess: async (_saved, sent) => {
      // Whoever refuses has the medicine all the same, and its doses in the app.
      await requestNotificationPermissions().catch(() => false);
      toast.show(
        medicine
          ? translate('ui.more.medicationForm.reminderUpdated')
          : translate('ui.more.medicationForm.reminderSaved'),
        'success',
      );
      // What was changed while the answer was on its way is still to be saved.
      if (latest.current === sent) close();
    },
    onError: (error, sent) => {
      if (settleDeleted(error, { close, saveAgain: () => saving.mutate(sent) })) return;
      showFailure(
        error,
        translate('ui.more.medicationForm.saveErrorTitle'),
        translate('ui.more.medicationForm.saveErrorBody'),
      );
    },
  });
  const removal = useMutation({
    mutationFn: (id: string) =>
      saveAndRefresh(cache, [MEDICATIONS_KEY], async () => {
        await deleteMedication(id);
        // Should the network go before the list is read again, the phone would still ring for it.
        cache.setQueryData(medicationsQuery().queryKey, (list) => list?.filter((other) => other.id !== id));
      }),
    onSuccess: () => {
      toast.show(translate('ui.more.medicationForm.reminderDeleted'), 'success');
      close();
    },
    onError: (error) =>
      showFailure(
        error,
        translate('ui.more.medicationForm.deleteErrorTitle'),
        translate('ui.more.medicationForm.deleteErrorBody'),
      ),
  });
  return {
    save: () => saving.mutate(draft),
    remove: () => {
      if (medicine) removal.mutate(medicine.id);
    },
    isSaving: saving.isPending,
    isRemoving: removal.isPending,
  };
};
