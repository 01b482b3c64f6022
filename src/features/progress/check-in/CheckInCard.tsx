import { useMutation, useQueryClient } from '@tanstack/react-query';
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet } from 'react-native';
import { saveAndRefresh } from '../../../api/cache/saveAndRefresh';
import { RECOVERY_KEY, readinessQuery } from '../../../api/health/recovery';
import {
  CHECK_INS_KEY,
  type CheckInPeriod,
  type NewCheckIn,
  submitCheckIn,
} from '../../../api/progress/checkIns';
import { PROGRESS_KEY } from '../../../api/progress/progress';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextField } from '../../../ui/fields/TextField';
import { spacing } from '../../../ui/theme/theme';
import { type CheckInForm, checkInOf, EMPTY_CHECK_IN, MARKS } from './checkInForm';
import { RatingPicker } from './RatingPicker';

/** Insights and the recovery of the day rest on them, too. */
const FAMILIES = [CHECK_INS_KEY, PROGRESS_KEY, RECOVERY_KEY, readinessQuery().queryKey];

const SUBMIT = { daily: 'checkIn.submitDaily', weekly: 'checkIn.submitWeekly' } as const;

type CheckInCardProps = {
  period: CheckInPeriod;
  form: CheckInForm;
  setForm: Dispatch<SetStateAction<CheckInForm>>;
};

/** Asks how a day or a week went. */
export function CheckInCard({ period, form, setForm }: CheckInCardProps) {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: ({ checkIn }: { checkIn: NewCheckIn; sent: CheckInForm }) =>
      saveAndRefresh(cache, FAMILIES, () => submitCheckIn(checkIn)),
    onSuccess: (_, { sent }) => setForm((current) => (current === sent ? EMPTY_CHECK_IN : current)),
    // Also for a member who has left the page: they believe it saved.
    onError: (failure) =>
      showFailure(
        failure,
        translateNow('ui.more.checkIn.saveErrorTitle'),
        translateNow('ui.more.checkIn.saveErrorBody'),
      ),
  });
  const checkIn = checkInOf(period, form);
  return (
    <Card style={styles.card}>
      {MARKS.map(({ mark, label, best }) => (
        <RatingPicker
          key={mark}
          label={translate(label)}
          best={best}
          value={form[mark]}
          onChange={(rating) => setForm((current) => ({ ...current, [mark]: rating }))}
        />
      ))}
      <TextField
        label={translate('checkIn.note')}
        placeholder={translate('checkIn.notePlaceholder')}
        multiline
        maxLength={MAX_TEXT_LENGTH.checkInNote}
        value={form.note}
        onChangeText={(note) => setForm((current) => ({ ...current, note }))}
      />
      <Button
        label={translate(SUBMIT[period])}
        disabled={!checkIn}
        loading={isPending}
        onPress={() => checkIn && mutate({ checkIn, sent: form })}
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
