import { useMutation, useQueryClient } from '@tanstack/react-query';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { MEDICATIONS_KEY } from '../../../api/reminders/medications';
import { remindersQuery } from '../../../api/reminders/reminders';
import { AppSwitch } from '../../../ui/settings/plain/AppSwitch';

type ReminderSwitchProps = {
  label: string;
  isOn: boolean;
  turn: (on: boolean) => Promise<unknown>;
  onFailure: (failure: unknown) => void;
};

/** Of a medicine or another reminder. It shows what the server has, so it moves with the answer. */
export function ReminderSwitch({ label, isOn, turn, onFailure }: ReminderSwitchProps) {
  const cache = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: (on: boolean) =>
      saveAndRefresh(cache, [remindersQuery().queryKey, MEDICATIONS_KEY], () => turn(on)),
    onError: onFailure,
  });
  return <AppSwitch label={label} value={isOn} onValueChange={mutate} />;
}
