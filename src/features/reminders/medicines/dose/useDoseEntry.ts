import { useMutation, useQueryClient } from '@tanstack/react-query';
import { saveAndRefresh } from '../../../../api/cache/saveAndRefresh';
import { extractErrorMessage } from '../../../../api/http/errors';
import {
  type DoseMark,
  type DueDose,
  MEDICATIONS_KEY,
  type Medication,
} from '../../../../api/reminders/medications';
import { useTranslate } from '../../../../i18n/useTranslate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import {
  clearDoseWithReminder,
  logDoseWithReminder,
  MEDICINE_SNOOZE_MINUTES,
} from '../../alerts/logDoseWithReminder';
import { isOpen } from '../dueStatus';
import { noteDose } from '../noteDose';

const UNMARKED = { status: 'pending', loggedAt: null, snoozedUntil: null } as const;

/** What the member says of a dose; "clear" takes it back. */
export type DoseEntry = DoseMark['status'] | 'clear';

/**
 * Writes down what became of a dose. The page says so at once, and takes no other entry until it shows the dose as the
 * server has it.
 */
export const useDoseEntry = (dose: DueDose, medication: Medication, onSaved: () => void) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const toast = useToast();
  const { medicationId, scheduledFor } = dose;

  const send = async (entry: DoseEntry) => {
    if (entry !== 'clear') {
      const corrects = !isOpen(dose);
      const mark = await logDoseWithReminder(medicationId, scheduledFor, entry, medication, { corrects });
      noteDose(cache, dose, mark);
      return;
    }
    await clearDoseWithReminder(dose);
    noteDose(cache, dose, UNMARKED);
  };
  const savedWords = (entry: DoseEntry) =>
    ({
      taken: () => translate('ui.more.medicineOccurrence.markedTaken'),
      skipped: () => translate('ui.more.medicineOccurrence.markedSkipped'),
      snoozed: () => translate('ui.more.medicineOccurrence.snoozedFor', { minutes: MEDICINE_SNOOZE_MINUTES }),
      clear: () => translate('ui.more.medicineOccurrence.entryCleared'),
    })[entry]();

  const { mutate, isPending, variables } = useMutation({
    mutationFn: (entry: DoseEntry) =>
      saveAndRefresh(cache, [MEDICATIONS_KEY], async () => {
        await send(entry);
        toast.show(savedWords(entry), 'success');
        onSaved();
      }),
    onError: (error, entry) => {
      const fallback =
        entry === 'clear'
          ? translate('ui.more.medicineOccurrence.clearError')
          : translate('ui.more.medicineOccurrence.saveError');
      toast.show(extractErrorMessage(error, fallback), 'error');
    },
  });
  return { enter: mutate, underWay: isPending ? variables : null };
};
