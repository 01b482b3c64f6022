import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { displayToKg, type WeightUnit } from '../../../lib/measures/weight';
import { toggled } from '../../../lib/toggled';
import { readDecimal } from '../../../lib/typedNumbers';
import { Button } from '../../../ui/buttons/Button';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { Chip } from '../../../ui/fields/Chip';
import { TextInput } from '../../../ui/fields/TextInput';
import { UnitToggle } from '../../../ui/settings/plain/UnitToggle';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { formatWeight } from '../workoutMaths';
import { BarGraphic, usePlateColors } from './BarGraphic';
import { BARS, inOtherUnit, PLATES, type PlateLoad, plateLoad } from './plateLoad';

type FormProps = {
  /** Of the set that is being entered. */
  initialKg: number | null;
  onUse: (weightKg: number) => void;
  onClose: () => void;
};

/** Tells which plates to put on each side of the bar. */
export function PlateCalculatorSheet({ visible, ...form }: FormProps & { visible: boolean }) {
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      title={translate('ui.components.plateCalculatorSheet.title')}
      onClose={form.onClose}
      scroll={false}
    >
      <PlateForm {...form} />
    </BottomSheet>
  );
}

const UNITS = [
  { value: 'kg', label: 'kg' },
  { value: 'lb', label: 'lb' },
] as const;

function PlateForm({ initialKg, onUse, onClose }: FormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [text, setText] = useState(initialKg === null ? '' : formatWeight(initialKg));
  const [unit, setUnit] = useState<WeightUnit>('kg');
  const [bar, setBar] = useState(BARS.kg[0]!);
  const [leftOut, setLeftOut] = useState<readonly number[]>([]);

  const target = readDecimal(text) ?? 0;
  const available = PLATES[unit].filter((plate) => !leftOut.includes(plate));
  const load = target > 0 ? plateLoad(target, bar, available) : null;
  const weightKg = load && displayToKg(load.loaded, unit);

  const changeUnit = (changed: WeightUnit) => {
    if (changed === unit) return;
    setText(inOtherUnit(target, changed));
    setUnit(changed);
    setBar(BARS[changed][0]!);
    setLeftOut([]);
  };
  const use = () => {
    if (weightKg === null) return;
    onUse(weightKg);
    onClose();
  };

  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <View style={styles.row}>
          <Text style={styles.label}>{translate('ui.components.plateCalculatorSheet.barbell')}</Text>
          <View style={styles.field}>
            <TextInput
              aria-label={translate('ui.components.plateCalculatorSheet.targetA11y', { unit })}
              value={text}
              onChangeText={setText}
              keyboardType="decimal-pad"
              placeholder="—"
              selectTextOnFocus
              maxFontSizeMultiplier={1.2}
              style={styles.input}
            />
            <Text style={styles.unit}>{unit}</Text>
          </View>
          <UnitToggle
            options={UNITS}
            value={unit}
            onChange={changeUnit}
            label={translate('ui.train.workoutSettings.unitsHeading')}
          />
        </View>
        {load && (
          <Text style={styles.note}>
            {translate('ui.components.plateCalculatorSheet.barSummary', {
              bar,
              unit,
              each: formatWeight((load.loaded - bar) / 2),
            })}
          </Text>
        )}
        <View style={styles.choices}>
          <Text style={styles.label}>{translate('ui.components.plateCalculatorSheet.bar')}</Text>
          {BARS[unit].map((weight) => (
            <Chip
              key={weight}
              label={`${weight} ${unit}`}
              accessibilityLabel={translate('ui.components.plateCalculatorSheet.barA11y', { weight, unit })}
              selected={weight === bar}
              onPress={() => setBar(weight)}
            />
          ))}
        </View>
        <LoadBox load={load} hasTarget={target > 0} bar={bar} unit={unit} />
        <View style={styles.choices}>
          {PLATES[unit].map((plate) => (
            <PlateChip
              key={plate}
              plate={plate}
              unit={unit}
              isLeftOut={leftOut.includes(plate)}
              onToggle={() => setLeftOut((current) => toggled(current, plate))}
            />
          ))}
        </View>
        <Text style={styles.note}>{translate('ui.components.plateCalculatorSheet.standardPlates')}</Text>
      </ScrollView>
      <Button
        label={
          weightKg === null
            ? translate('ui.components.plateCalculatorSheet.useThisWeight')
            : translate('ui.components.plateCalculatorSheet.useWeight', { weight: formatWeight(weightKg) })
        }
        disabled={weightKg === null}
        onPress={use}
        style={styles.use}
      />
    </>
  );
}

type LoadBoxProps = { load: PlateLoad | null; hasTarget: boolean; bar: number; unit: WeightUnit };

function LoadBox({ load, hasTarget, bar, unit }: LoadBoxProps) {
  const styles = useStyles();
  const translate = useTranslate();
  if (!load) {
    return (
      <View style={styles.box}>
        <Text style={styles.hint}>
          {hasTarget
            ? translate('ui.components.plateCalculatorSheet.lessThanBar', { bar, unit })
            : translate('ui.components.plateCalculatorSheet.enterTotal')}
        </Text>
      </View>
    );
  }
  const plates = load.perSide.map(formatWeight);
  const none = translate('ui.components.plateCalculatorSheet.noPlates');
  const joiner = ` ${translate('ui.components.plateCalculatorSheet.plus')} `;
  return (
    <>
      <View
        accessible
        role="img"
        aria-label={translate('ui.components.plateCalculatorSheet.eachSideA11y', {
          plates: plates.join(joiner) || none,
        })}
        style={styles.box}
      >
        <BarGraphic perSide={load.perSide} unit={unit} />
      </View>
      <View>
        <Text style={styles.label}>
          {translate('ui.components.plateCalculatorSheet.eachSide')}{' '}
          <Text style={styles.plates}>{plates.join(' + ') || none}</Text>
        </Text>
        {!load.exact && (
          <Text style={styles.warning}>
            {translate('ui.components.plateCalculatorSheet.closest', {
              weight: formatWeight(load.loaded),
              unit,
            })}
          </Text>
        )}
      </View>
    </>
  );
}

type PlateChipProps = { plate: number; unit: WeightUnit; isLeftOut: boolean; onToggle: () => void };

function PlateChip({ plate, unit, isLeftOut, onToggle }: PlateChipProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { fill, text } = usePlateColors()(plate);
  return (
    <PressSurface
      aria-label={translate(
        isLeftOut
          ? 'ui.components.plateCalculatorSheet.plateLeftOut'
          : 'ui.components.plateCalculatorSheet.plateAvailable',
        { weight: formatWeight(plate), unit },
      )}
      onPress={onToggle}
      radius={radius.pill}
      pressedOpacity={0.7}
      style={[styles.plate, { backgroundColor: fill }, isLeftOut && styles.leftOut]}
      contentStyle={styles.plateContent}
    >
      <Text
        maxFontSizeMultiplier={1.1}
        style={[styles.plateLabel, { color: text }, isLeftOut && styles.struck]}
      >
        {formatWeight(plate)}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { flexGrow: 0 },
    content: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
    use: { marginHorizontal: spacing.md, marginTop: spacing.sm, marginBottom: spacing.md },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    label: { ...typography.label, color: colors.textSecondary },
    plates: { fontFamily: fonts.bodyBold, color: colors.textPrimary },
    field: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'baseline',
      minWidth: 110,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderColor: colors.outline,
      borderRadius: radius.md,
    },
    input: {
      flex: 1,
      minWidth: 0,
      height: touch.min,
      paddingVertical: 0,
      fontFamily: fonts.mono,
      fontSize: 24,
      textAlign: 'center',
      ...withoutOutline,
    },
    unit: { ...typography.label, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textSecondary },
    choices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    box: {
      minHeight: 124,
      justifyContent: 'center',
      padding: spacing.sm,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceRaised,
    },
    hint: { ...typography.bodySmall, textAlign: 'center', color: colors.textSecondary },
    warning: { ...typography.meta, color: colors.warningText },
    plate: { minWidth: touch.min, height: touch.min },
    plateContent: { alignItems: 'center', justifyContent: 'center' },
    plateLabel: { fontFamily: fonts.bodyBold, fontSize: 14 },
    leftOut: { opacity: 0.3 },
    struck: { textDecorationLine: 'line-through' },
  }),
);
