import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { saveAndRefresh } from '../../../../api/cache/saveAndRefresh';
import {
  addHealthReading,
  HEALTHSPAN_KEY,
  type HealthReadingKind,
  type NewHealthReading,
} from '../../../../api/progress/healthspan';
import { translate as translateNow } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { TextField } from '../../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../../ui/fields/useEnterToNextField';
import { Grid } from '../../../../ui/layout/Grid';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { afterSaving, EMPTY_READING, FIELDS, type ReadingField, readingOf } from './readingForm';

const TIPS = {
  blood_pressure: 'ui.progress.healthReadings.bpTip',
  vo2max: 'ui.progress.healthReadings.vo2Tip',
} as const satisfies Record<HealthReadingKind, string>;

type Saving = { reading: NewHealthReading; onSaved: () => void };

const useSaveReading = () => {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ reading, onSaved }: Saving) =>
      saveAndRefresh(cache, [HEALTHSPAN_KEY], async () => {
        await addHealthReading(reading);
        // Before the list is there again, which may take a while.
        onSaved();
      }),
    // Also for a member who has left the page: they believe it saved.
    onError: (error) =>
      showFailure(
        error,
        translateNow('ui.progress.healthReadings.saveErrorTitle'),
        translateNow('ui.progress.healthReadings.saveErrorBody'),
      ),
  });
};

/** Takes a reading of the kind that is shown. */
export function ReadingCard({ kind }: { kind: HealthReadingKind }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [form, setForm] = useState(EMPTY_READING);
  useKeepScreenOpen(Object.values(form).some(Boolean));
  const { mutate, isPending } = useSaveReading();
  const reading = readingOf(kind, form);
  const save = () => {
    if (!reading || isPending) return;
    mutate({ reading, onSaved: () => setForm((current) => afterSaving(current, form, kind)) });
  };

  const enterKey = useEnterToNextField(FIELDS[kind], save);
  const labels: Record<ReadingField, [label: string, unit: string]> = {
    systolic: [
      translate('ui.progress.healthReadings.topNumber'),
      translate('ui.progress.healthReadings.systolic'),
    ],
    diastolic: [
      translate('ui.progress.healthReadings.bottomNumber'),
      translate('ui.progress.healthReadings.diastolic'),
    ],
    vo2max: [translate('ui.progress.healthReadings.vo2max'), 'mL/kg/min'],
  };
  return (
    <Card style={styles.card}>
      <Grid minItemWidth={120} style={styles.fields}>
        {FIELDS[kind].map((field) => {
          const [label, unit] = labels[field];
          return (
            <TextField
              key={field}
              {...enterKey(field)}
              label={`${label} (${unit})`}
              accessibilityLabel={label}
              placeholder="—"
              keyboardType="decimal-pad"
              value={form[field]}
              onChangeText={(text) => setForm((current) => ({ ...current, [field]: text }))}
            />
          );
        })}
      </Grid>
      <Text style={styles.tip}>{translate(TIPS[kind])}</Text>
      <Button
        size="compact"
        label={translate('ui.progress.healthReadings.saveReading')}
        disabled={!reading}
        loading={isPending}
        onPress={save}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    // Labels may take several lines; what is typed stands on one.
    fields: { alignItems: 'flex-end' },
    tip: { ...typography.meta, color: colors.textMuted },
  }),
);
