import { StyleSheet, View } from 'react-native';
import type { TapeField } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { IconButton } from '../../../../ui/buttons/IconButton';
import { useRepeatWhileHeld } from '../../../../ui/buttons/useRepeatWhileHeld';
import { MeasureInput } from '../../../../ui/fields/MeasureInput';
import { spacing, touch } from '../../../../ui/theme/theme';
import { lengthSteps, shownText, steppedValue, typedValue } from './typedValues';
import type { MeasurementForm } from './useMeasurementForm';

type LengthStepperProps = {
  form: MeasurementForm;
  field: TapeField;
  /** The part's name. */
  label: string;
  /** The Enter key of the keyboard. */
  onEnter: () => void;
};

/** One length, typed or stepped with a thumb. */
export function LengthStepper({ form, field, label, onEnter }: LengthStepperProps) {
  const translate = useTranslate();
  const { units, values, change } = form;
  const unit = units.lenUnit;
  const { step, decimals } = lengthSteps(units);
  const latest = form.latest(field);
  const move = (direction: 1 | -1) =>
    change(field, steppedValue(field, direction, { values, latest, units }));
  const less = useRepeatWhileHeld(() => move(-1));
  const more = useRepeatWhileHeld(() => move(1));
  const button = (direction: 1 | -1) => (
    <IconButton
      {...(direction > 0 ? more : less)}
      icon={direction > 0 ? 'plus' : 'minus'}
      accessibilityLabel={translate(
        direction > 0 ? 'ui.more.logMeasurement.plusA11y' : 'ui.more.logMeasurement.minusA11y',
        { step, unit },
      )}
      size={touch.min}
      iconSize={22}
    />
  );
  return (
    <View style={styles.row}>
      {button(-1)}
      <MeasureInput
        value={shownText(field, values, units)}
        onChangeText={(text) => change(field, typedValue(field, text, units))}
        placeholder={latest ? units.len(latest.value).toFixed(decimals) : '—'}
        suffix={unit}
        accessibilityLabel={translate('ui.more.logMeasurement.partInUnitA11y', { part: label, unit })}
        inputMode="decimal"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={onEnter}
      />
      {button(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: spacing.lg },
});
