import { sendAndConfirm } from '../../../api/http/errors';
import { fetchMedications, updateMedication } from '../../../api/reminders/medications';
import { fetchReminders, updateReminder } from '../../../api/reminders/reminders';

export const turnReminder = (id: string, on: boolean): Promise<void> =>
  sendAndConfirm(
    () => updateReminder(id, { isEnabled: on }),
    async () => (await fetchReminders()).some((each) => each.id === id && each.isEnabled === on),
  );

export const turnMedicine = (id: string, on: boolean): Promise<void> =>
  sendAndConfirm(
    () => updateMedication(id, { isActive: on }),
    async () => (await fetchMedications()).some((each) => each.id === id && each.isActive === on),
  );
