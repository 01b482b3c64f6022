import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { withoutOutline } from '../../../../ui/buttons/FocusRing';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { TextInput } from '../../../../ui/fields/TextInput';
import { useEnterToNextField } from '../../../../ui/fields/useEnterToNextField';
import { AppSwitch } from '../../../../ui/settings/plain/AppSwitch';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { LengthUnitSwitch } from './LengthUnitSwitch';
import { LogPage } from './LogPage';
import { LOG_FIELD_GROUPS, type LogField } from './logFields';
import { SaveButton } from './SaveButton';
import { placeholderFor, shownText, typedValue, unitOf } from './typedValues';
import type { MeasurementForm } from './useMeasurementForm';

const FIELDS = LOG_FIELD_GROUPS.flatMap(({ fields }) => fields.map(({ field }) => field));

type AllFieldsProps = { form: MeasurementForm; onGuide: () => void };

/** Everything at once, for those who have written it down. */
export function AllFields({ form, onGuide }: AllFieldsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { units, values, change, latest } = form;
  const enterKey = useEnterToNextField(FIELDS);

  const row = ({ field, label }: LogField) => {
    const unit = unitOf(field, units);
    const text = shownText(field, values, units);
    const placeholder = placeholderFor(field, latest(field), units);
    return (
      <View key={field} style={styles.row}>
        <Text style={styles.label}>{translate(label)}</Text>
        <TextInput
          {...enterKey(field)}
          value={text}
          onChangeText={(text) => change(field, typedValue(field, text, units))}
          placeholder={placeholder}
          aria-label={translate('ui.more.logMeasurement.fieldA11y', {
            field: translate(label),
            unit: unit === '%' ? translate('ui.more.logMeasurement.percent') : unit,
          })}
          inputMode="decimal"
          selectTextOnFocus
          style={styles.input}
        />
        <Text aria-hidden style={[styles.unit, !text && placeholder === unit && styles.saidAlready]}>
          {unit}
        </Text>
      </View>
    );
  };

  return (
    <LogPage foot={<SaveButton form={form} />}>
      <View style={styles.top}>
        <TextLink label={translate('ui.more.logMeasurement.onePartAtATime')} onPress={onGuide} />
        <LengthUnitSwitch units={units} />
      </View>
      {LOG_FIELD_GROUPS.map(({ title, fields }) => (
        <View key={title} style={styles.group}>
          <Heading>{translate(title)}</Heading>
          <Card style={styles.card}>{fields.map(row)}</Card>
        </View>
      ))}
      <Card style={styles.switchRow}>
        <Text style={styles.label}>{translate('ui.more.logMeasurement.useInches')}</Text>
        <AppSwitch
          label={translate('ui.more.logMeasurement.useInchesA11y')}
          value={units.isImperial}
          onValueChange={units.setImperial}
        />
      </Card>
    </LogPage>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    top: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    group: { gap: spacing.sm },
    card: { paddingVertical: spacing.xs },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    switchRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    label: { ...typography.bodySmall, flex: 1, color: colors.textPrimary },
    input: {
      alignSelf: 'stretch',
      width: 96,
      padding: 0,
      textAlign: 'right',
      fontFamily: fonts.bodySemi,
      fontSize: 16,
      ...withoutOutline,
    },
    unit: { ...typography.meta, minWidth: 20, color: colors.textSecondary },
    saidAlready: { opacity: 0 },
  }),
);
