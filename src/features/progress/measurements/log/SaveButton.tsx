import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import type { MeasurementForm } from './useMeasurementForm';

export function SaveButton({ form: { canSave, isSaving, save } }: { form: MeasurementForm }) {
  const translate = useTranslate();
  return (
    <Button
      label={translate('ui.more.logMeasurement.save')}
      disabled={!canSave}
      loading={isSaving}
      onPress={save}
    />
  );
}
