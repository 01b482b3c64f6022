import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorMessage } from '../../../api/http/errors';
import {
  type DueDose,
  MEDICATIONS_KEY,
  type Medication,
  medicationsQuery,
} from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { logDoseWithReminder, MEDICINE_SNOOZE_MINUTES } from '../../reminders/alerts/logDoseWithReminder';
import { noteDose } from '../../reminders/medicines/noteDose';

type Mark = { dose: DueDose; status: 'taken' | 'snoozed' };

export const useMarkDose = () => {
  const cache = useQueryClient();
  const toast = useToast();
  const translate = useTranslate();
  return useMutation({
    mutationFn: async ({ dose, status }: Mark) => {
      const { medicationId, scheduledFor } = dose;
      const find = (medications: Medication[]) => medications.find(({ id }) => id === medicationId);
      // The dose may be there before its medicine, without which a snooze would never ring: on a slow network, or where the
      // medicine comes from another phone.
      const medication =
        status === 'snoozed'
          ? (find(await cache.ensureQueryData(medicationsQuery())) ??
            find(await cache.fetchQuery({ ...medicationsQuery(), staleTime: 0 })))
          : undefined;
      noteDose(cache, dose, await logDoseWithReminder(medicationId, scheduledFor, status, medication));
    },
    onSuccess: (_, { status }) => {
      const text =
        status === 'taken'
          ? translate('ui.today.today.markedTaken')
          : translate('ui.today.today.snoozedFor', { minutes: MEDICINE_SNOOZE_MINUTES });
      toast.show(text, 'success');
    },
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.today.today.saveEntryError')), 'error'),
    // After a failure, too: the mark may be there with only the answer lost. Until then the old dose can't be marked again.
    onSettled: () => cache.invalidateQueries({ queryKey: MEDICATIONS_KEY }),
  });
};
