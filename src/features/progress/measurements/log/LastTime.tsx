import { StyleSheet } from 'react-native';
import type { TapeField } from '../../../../api/progress/measurements';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatShortDate } from '../../../../lib/dates/formatShortDate';
import { WrappingRow } from '../../../../ui/layout/WrappingRow';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { PillChip } from '../PillChip';
import { lengthSteps, valueAgain } from './typedValues';
import type { MeasurementForm } from './useMeasurementForm';

type LastTimeProps = { form: MeasurementForm; field: TapeField };

/** What the buttons step by, and what was measured the last time. */
export function LastTime({ form: { units, latest, change }, field }: LastTimeProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { step, decimals } = lengthSteps(units);
  const last = latest(field);
  const steps = { step, unit: units.lenUnit };
  const hint = last
    ? translate('ui.more.logMeasurement.lastOn', {
        ...steps,
        value: units.len(last.value).toFixed(decimals),
        date: formatShortDate(last.at),
      })
    : translate('ui.more.logMeasurement.stepsOf', steps);
  const again = last && valueAgain(field, last, units);
  return (
    <WrappingRow
      style={styles.last}
      end={
        again && (
          <PillChip
            raised
            label={translate('ui.more.logMeasurement.sameAsLast')}
            accessibilityLabel={translate('ui.more.logMeasurement.sameAsLastA11y', {
              value: again.text,
              unit: units.lenUnit,
            })}
            onPress={() => change(field, again)}
          />
        )
      }
    >
      <Text style={styles.hint}>{hint}</Text>
    </WrappingRow>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // As high as it gets: with or without a last value, the buttons below stay where they are.
    last: { alignContent: 'center', minHeight: 40 },
    hint: { ...typography.meta, color: colors.textSecondary },
  }),
);
