import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Text } from '../../../../ui/text/Text';
import { useTextScale } from '../../../../ui/theme/textScale';
import { radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { MEASUREMENT_PARTS } from '../measurementParts';
import { LastTime } from './LastTime';
import { LengthStepper } from './LengthStepper';
import { LengthUnitSwitch } from './LengthUnitSwitch';
import { LogPage } from './LogPage';
import { GUIDED_LOG_ORDER } from './logFields';
import { PartGuide } from './PartGuide';
import { hasValue } from './typedValues';
import type { MeasurementForm } from './useMeasurementForm';

type GuidedStepProps = {
  form: MeasurementForm;
  /** A place in the order of the parts. */
  step: number;
  onStep: (step: number) => void;
  onListAll: () => void;
};

/** One part: where the tape goes, and what it says. */
export function GuidedStep({ form, step, onStep, onListAll }: GuidedStepProps) {
  const styles = useStyles();
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY);
  const translate = useTranslate();
  const nameOf = (place: number) => {
    const part = GUIDED_LOG_ORDER[place];
    return part && translate(MEASUREMENT_PARTS[part].label);
  };
  const part = MEASUREMENT_PARTS[GUIDED_LOG_ORDER[step]!];
  const { field } = part;
  const label = translate(part.label);
  const following = nameOf(step + 1);
  const before = nameOf(step - 1);
  const isFilled = hasValue(form.values, field);
  const goOn = () => onStep(step + 1);
  const linksHeight = Math.max(touch.min, 2 * LINK_LINE * useTextScale());
  return (
    <LogPage
      dispensable={TOP_HEIGHT}
      onRoom={setRoom}
      foot={
        <>
          <LengthStepper
            form={form}
            field={field}
            label={label}
            onEnter={() => {
              if (isFilled) goOn();
            }}
          />
          <LastTime form={form} field={field} />
          <View style={styles.buttons}>
            <Button
              variant="secondary"
              label={translate('ui.more.logMeasurement.skip')}
              accessibilityLabel={translate('ui.more.logMeasurement.skipPartA11y', { part: label })}
              onPress={() => {
                form.change(field, undefined);
                goOn();
              }}
              style={styles.skip}
            />
            <Button
              label={
                following
                  ? translate('ui.more.logMeasurement.nextPart', { part: following })
                  : translate('ui.more.logMeasurement.review')
              }
              disabled={!isFilled}
              onPress={goOn}
              style={styles.next}
            />
          </View>
          <View style={[styles.links, { minHeight: linksHeight }, !before && styles.singleLink]}>
            {before && (
              <View style={styles.link}>
                <TextLink
                  label={translate('ui.more.logMeasurement.backToPart', { part: before })}
                  onPress={() => onStep(step - 1)}
                />
              </View>
            )}
            <View style={styles.link}>
              <TextLink label={translate('ui.more.logMeasurement.enterAllAtOnce')} onPress={onListAll} />
            </View>
          </View>
        </>
      }
    >
      <View style={styles.top}>
        <View style={styles.way}>
          <Text style={styles.stepOf}>
            {translate('ui.more.logMeasurement.stepOf', {
              current: step + 1,
              total: GUIDED_LOG_ORDER.length,
            })}
          </Text>
          <View aria-hidden style={styles.bars}>
            {GUIDED_LOG_ORDER.map((key, place) => (
              <View key={key} style={[styles.bar, place <= step && styles.passed]} />
            ))}
          </View>
        </View>
        <LengthUnitSwitch units={form.units} />
      </View>
      <PartGuide part={part.key} room={room - TOP_HEIGHT} />
    </LogPage>
  );
}

/** Of the first row, with the room below it. */
const TOP_HEIGHT = 52;
const LINK_LINE = 20;

const useStyles = themed((colors) =>
  StyleSheet.create({
    top: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    way: { flex: 1, gap: spacing.sm },
    stepOf: { ...typography.meta, color: colors.textSecondary },
    bars: { flexDirection: 'row', gap: 4 },
    bar: { flex: 1, height: 4, borderRadius: radius.pill, backgroundColor: colors.surfaceHigh },
    passed: { backgroundColor: colors.accent },
    buttons: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm },
    skip: { maxWidth: '45%' },
    next: { flex: 1 },
    links: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
    singleLink: { justifyContent: 'center' },
    link: { flexShrink: 1 },
  }),
);
