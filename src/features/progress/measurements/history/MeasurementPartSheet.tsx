import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { BottomSheet } from '../../../../ui/dialogs/BottomSheet';
import { useLastNonNull } from '../../../../ui/dialogs/useLastNonNull';
import { spacing } from '../../../../ui/theme/theme';
import { MEASUREMENT_PARTS, type PartKey } from '../measurementParts';
import { PartDetails, type PartDetailsProps } from './PartDetails';

type MeasurementPartSheetProps = Omit<PartDetailsProps, 'part'> & {
  part: PartKey | null;
  onClose: () => void;
};

export function MeasurementPartSheet({ part, onClose, ...details }: MeasurementPartSheetProps) {
  const translate = useTranslate();
  const shown = useLastNonNull(part);
  return (
    <BottomSheet
      visible={part !== null}
      onClose={onClose}
      title={shown ? translate(MEASUREMENT_PARTS[shown].label) : ''}
      closeIcon
      gap={spacing.md}
    >
      {shown && <PartDetails part={shown} {...details} />}
      <Button label={translate('ui.components.measurementPartSheet.done')} onPress={onClose} />
    </BottomSheet>
  );
}
