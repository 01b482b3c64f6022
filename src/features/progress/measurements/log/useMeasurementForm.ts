import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type MeasurementField, measurementsQuery } from '../../../../api/progress/measurements';
import { translate } from '../../../../i18n/translate';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { saveMeasurement } from '../../saveMeasurement';
import { hasValue, latestOf, readEntry, type TypedValues } from './typedValues';
import { useTappedUnits } from './useTappedUnits';

/** What is typed, whichever way it is asked for, and its way to the server. */
export const useMeasurementForm = (onSaved: () => void) => {
  const units = useTappedUnits();
  const { data: entries = [] } = useQuery(measurementsQuery());
  const [values, setValues] = useState<TypedValues>({});
  const cache = useQueryClient();
  const { mutate, isPending } = useMutation({
    mutationFn: (entry: Parameters<typeof saveMeasurement>[1]) => saveMeasurement(cache, entry),
    onSuccess: onSaved,
    // Also for a member who has left the page: they believe it saved.
    onError: (error) =>
      showFailure(
        error,
        translate('ui.more.logMeasurement.saveErrorTitle'),
        translate('ui.more.logMeasurement.saveErrorBody'),
      ),
  });
  return {
    units,
    values,
    change: (field: MeasurementField, value: TypedValues[MeasurementField]) =>
      setValues((current) => ({ ...current, [field]: value })),
    latest: (field: MeasurementField) => latestOf(entries, field),
    canSave: hasValue(values),
    isSaving: isPending,
    save: () => {
      const read = readEntry(values, units);
      if ('entry' in read) return mutate(read.entry);
      const field = translate(read.faulty.label);
      showNotice(
        translate('ui.more.logMeasurement.checkEntryTitle'),
        read.limits
          ? translate('ui.more.logMeasurement.checkEntryLimits', { field, ...read.limits })
          : translate('ui.more.logMeasurement.checkEntryBody', { field }),
      );
    },
  };
};

export type MeasurementForm = ReturnType<typeof useMeasurementForm>;
