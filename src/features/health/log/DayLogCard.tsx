import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RECOVERY_KEY, readinessQuery, upsertRecovery } from '../../../api/health/recovery';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { CardHeader } from '../../../ui/cards/CardHeader';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { TextField } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { TimeWheel } from '../../../ui/pickers/TimeWheel';
import { Toggle } from '../../../ui/recover/Toggle';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import {
  afterSaving,
  canSave,
  type DayForm,
  EMPTY_DAY,
  entryOf,
  type NumberField,
  unreadField,
} from './dayLog';
import { LabeledInput } from './LabeledInput';
import { showUnsavedLog } from './showUnsavedLog';

type Field = {
  label: TextKey;
  unit?: string;
  /** The better end of a scale from 1 to 5. */
  best?: 1 | 5;
};

const FIELDS = {
  restingHeartRate: { label: 'recover.metrics.restingHr', unit: 'bpm' },
  sleepHours: { label: 'recover.metrics.sleep' },
  hrvMs: { label: 'recover.metrics.hrv', unit: 'ms' },
  soreness: { label: 'recover.metrics.soreness', best: 1 },
  energyLevel: { label: 'recover.metrics.energy', best: 5 },
} as const satisfies Record<NumberField, Field>;

const NUMBER_FIELDS = Object.keys(FIELDS) as NumberField[];

/** Sends what the member typed. What follows from it happens also when they have left the page meanwhile. */
const useSaveDay = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: upsertRecovery,
    // Also after a failure: what was saved while only its answer was lost has to show.
    onSettled: () => {
      void cache.invalidateQueries({ queryKey: RECOVERY_KEY });
      void cache.invalidateQueries({ queryKey: readinessQuery().queryKey });
    },
    onError: showUnsavedLog,
  });
};

export function DayLogCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const [form, setForm] = useState(EMPTY_DAY);
  const { mutate, isPending } = useSaveDay();
  const change = (part: Partial<DayForm>) => setForm((current) => ({ ...current, ...part }));
  const save = () =>
    mutate(entryOf(form), {
      onSuccess: (_, { date, ...others }) => {
        setForm((current) => afterSaving(current, form));
        const saved = translate('ui.more.healthSafety.saved');
        const unread = unreadField(form);
        if (!unread) return toast.show(saved, 'success');
        // It stays in its field; what else was typed is saved.
        const field = translate(FIELDS[unread].label);
        const check = translate('ui.more.logMeasurement.checkEntryBody', { field });
        toast.show(Object.keys(others).length ? `${saved} ${check}` : check, 'error');
      },
    });

  const unitOf = (field: NumberField) => {
    const { unit, best }: Field = FIELDS[field];
    return best ? translate('recover.metrics.scale', { best }) : (unit ?? translate('recover.metrics.hours'));
  };
  const enterKey = useEnterToNextField(NUMBER_FIELDS);
  const input = (field: NumberField) => (
    <LabeledInput
      {...enterKey(field)}
      label={translate(FIELDS[field].label)}
      unit={unitOf(field)}
      value={form[field]}
      onChange={(text) => change({ [field]: text })}
    />
  );
  const addTimes = translate('ui.recover.recovery.addBedWakeTimes');
  return (
    <Card style={styles.card}>
      <View>
        <CardHeader title={translate('recover.logToday')} />
        <Text style={styles.note}>{translate('recover.selfReported')}</Text>
      </View>
      <View style={styles.row}>
        {input('restingHeartRate')}
        {input('sleepHours')}
      </View>
      <View style={styles.switchRow}>
        <Text style={styles.switchLabel}>{addTimes}</Text>
        <Toggle label={addTimes} value={form.withTimes} onChange={(withTimes) => change({ withTimes })} />
      </View>
      {form.withTimes && (
        <>
          <Text style={styles.wheelLabel}>{translate('ui.recover.recovery.wentToBed')}</Text>
          <TimeWheel value={form.bedTime} onChange={(bedTime) => change({ bedTime })} />
          <Text style={styles.wheelLabel}>{translate('ui.recover.recovery.wokeUp')}</Text>
          <TimeWheel value={form.wakeTime} onChange={(wakeTime) => change({ wakeTime })} />
          <Text style={styles.note}>{translate('ui.recover.recovery.bedTimesHint')}</Text>
        </>
      )}
      <View style={styles.row}>
        {input('hrvMs')}
        {input('soreness')}
        {input('energyLevel')}
      </View>
      <TextField
        label={translate('recover.notesOptional')}
        multiline
        value={form.notes}
        onChangeText={(notes) => change({ notes })}
      />
      <Button label={translate('common.save')} disabled={!canSave(form)} loading={isPending} onPress={save} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    note: { ...typography.meta, color: colors.textMuted },
    // Labels may take several lines; what is typed stands on one.
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: spacing.sm },
    switchRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    switchLabel: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    wheelLabel: { ...typography.label, color: colors.textSecondary },
  }),
);
