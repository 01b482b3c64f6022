import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { createFormSaver } from '../../../api/createFormSaver';
import {
  createReminder,
  deleteReminder,
  fetchReminders,
  remindersQuery,
  updateReminder,
} from '../../../api/reminders/reminders';
import { useTranslate } from '../../../i18n/useTranslate';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { settleDeleted } from '../../../ui/dialogs/settleDeleted';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { ErrorText } from '../../../ui/text/ErrorText';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { ReminderDateRange } from '../dates/ReminderDateRange';
import { CategoryCard } from './CategoryCard';
import { FormCard } from './FormCard';
import { RepeatCard } from './RepeatCard';
import {
  asMedicine,
  canBeSaved,
  isSameReminder,
  neverRings,
  type ReminderDraft,
  reminderDraft,
  reminderInput,
  storedInput,
  WHEN,
} from './reminderDraft';
import { TimeCard } from './TimeCard';

const REQUESTS = {
  create: createReminder,
  update: updateReminder,
  list: fetchReminders,
  isSame: isSameReminder,
  inputOf: storedInput,
  together: WHEN,
};

const NOTHING_TYPED: Partial<ReminderDraft> = {};

type Props = NativeStackScreenProps<MoreRoutes, 'ReminderForm'>;

/** Makes a reminder, or changes or deletes one. The phone hears of it by the list. */
export function ReminderFormScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const cache = useQueryClient();
  const reminder = route.params?.reminder;
  const { queryKey } = remindersQuery();
  const today = useLocalDate();
  // The agenda leads back to a form that was left open, also once the reminder was switched off there: what was typed stays.
  const [typed, setTyped] = useState(NOTHING_TYPED);
  const shown = reminderDraft(reminder, today);
  const draft = { ...shown, ...typed };
  useKeepScreenOpen(typed !== NOTHING_TYPED);
  const [save] = useState(() =>
    createFormSaver(
      REQUESTS,
      reminder && { id: reminder.id, input: reminderInput(draft) },
      cache.getQueryData(queryKey),
    ),
  );
  const change = (changes: Partial<ReminderDraft>) => setTyped((current) => ({ ...current, ...changes }));
  const before = reminder && shown;
  const isReady = () => canBeSaved(draft, before);
  const latest = useRef(typed);
  useEffect(() => {
    latest.current = typed;
  }, [typed]);

  // Also behind another tab: left open, it would change this reminder when the member next adds one.
  const close = () => closePage({ navigation, route });
  const refresh = () => cache.invalidateQueries({ queryKey });
  const tellOf = (title: string) => (error: unknown) => {
    // Only the answer may have been lost.
    void refresh();
    showFailure(error, title, translate('ui.more.reminderForm.connectionError'));
  };

  const saving = useMutation({
    mutationFn: async (sent: typeof typed) => {
      await save(reminderInput({ ...shown, ...sent }));
      await refresh();
      // What was changed while the answer was on its way is still to be saved.
      if (latest.current === sent) close();
    },
    onError: (error, sent) => {
      const saveAgain = () => saving.mutate(sent);
      if (settleDeleted(error, { close, saveAgain })) void refresh();
      else tellOf(translate('ui.more.reminderForm.saveErrorTitle'))(error);
    },
  });
  const deletion = useMutation({
    mutationFn: async (id: string) => {
      await deleteReminder(id);
      // Should the network go before the list is read again, the phone would still ring for it.
      cache.setQueryData(queryKey, (reminders) => reminders?.filter((other) => other.id !== id));
      await refresh();
      close();
    },
    onError: tellOf(translate('ui.more.reminderForm.deleteErrorTitle')),
  });

  return (
    <ScreenContainer
      title={translate(reminder ? 'ui.more.reminderForm.editTitle' : 'ui.more.reminderForm.addTitle')}
      onBack={navigation.goBack}
    >
      <CategoryCard
        draft={draft}
        change={change}
        onMedicine={
          reminder ? undefined : () => navigation.replace('MedicationForm', { begun: asMedicine(draft) })
        }
      />
      <Card>
        <TextField
          label={translate('reminders.label')}
          placeholder={translate('reminders.labelPlaceholder')}
          value={draft.label}
          onChangeText={(label) => change({ label })}
        />
      </Card>
      <TimeCard draft={draft} change={change} />
      <RepeatCard draft={draft} change={change} />
      <FormCard title={translate('ui.more.reminderForm.dates')}>
        <ReminderDateRange
          // It keeps for itself how an end is given, and another phone may have changed that.
          key={reminder?.endDate}
          startDate={draft.startDate}
          endDate={draft.endDate}
          onChange={({ error, ...dates }) => change({ ...dates, dateError: error })}
        />
        {/* The picker itself tells of an end that has passed. */}
        {(!draft.endDate || draft.endDate >= today) && neverRings(draft, before) && (
          <ErrorText text={translate('ui.more.medicationForm.timePassed')} />
        )}
      </FormCard>
      <Card>
        <ToggleRow
          title={translate('reminders.playSound')}
          value={draft.playSound}
          onValueChange={(playSound) => change({ playSound })}
        />
        <ToggleRow
          title={translate('ui.more.reminderForm.enabled')}
          value={draft.isEnabled}
          onValueChange={(isEnabled) => change({ isEnabled })}
        />
      </Card>
      <Button
        label={translate('common.save')}
        disabled={!isReady() || deletion.isPending}
        loading={saving.isPending}
        onPress={() => {
          // Its time may have passed since the form was drawn.
          if (isReady()) saving.mutate(typed);
          else change({});
        }}
      />
      {reminder && (
        <Button
          variant="secondary"
          label={translate('reminders.delete')}
          disabled={saving.isPending}
          loading={deletion.isPending}
          onPress={() => deletion.mutate(reminder.id)}
        />
      )}
    </ScreenContainer>
  );
}
