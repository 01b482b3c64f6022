import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { MEASUREMENT_PARTS } from '../measurementParts';
import { LogPage } from './LogPage';
import { GUIDED_LOG_ORDER } from './logFields';
import { SaveButton } from './SaveButton';
import { hasValue, shownText } from './typedValues';
import type { MeasurementForm } from './useMeasurementForm';

type ReviewPageProps = { form: MeasurementForm; onBack: () => void; onListAll: () => void };

/** All that was measured on the way, before it is saved. */
export function ReviewPage({ form, onBack, onListAll }: ReviewPageProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { values, units } = form;
  const measured = GUIDED_LOG_ORDER.map((part) => MEASUREMENT_PARTS[part]).filter(({ field }) =>
    hasValue(values, field),
  );
  return (
    <LogPage foot={<SaveButton form={form} />}>
      <Heading size="h2">{translate('ui.more.logMeasurement.review')}</Heading>
      {measured.length ? (
        <Card style={styles.card}>
          {measured.map(({ key, field, label }) => (
            <View key={key} style={styles.row}>
              <Text style={styles.label}>{translate(label)}</Text>
              <Text style={styles.value}>{`${shownText(field, values, units)} ${units.lenUnit}`}</Text>
            </View>
          ))}
        </Card>
      ) : (
        <Text style={styles.nothing}>{translate('ui.more.logMeasurement.nothingEntered')}</Text>
      )}
      <View style={styles.links}>
        <TextLink label={translate('ui.more.logMeasurement.back')} onPress={onBack} />
        <TextLink label={translate('ui.more.logMeasurement.addWeightOrBodyFat')} onPress={onListAll} />
      </View>
    </LogPage>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    nothing: { ...typography.body, color: colors.textSecondary },
    card: { gap: 12 },
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.md },
    label: { ...typography.bodySmall, flexShrink: 1, color: colors.textSecondary },
    value: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    links: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
      rowGap: 28,
      paddingVertical: 14,
    },
  }),
);
