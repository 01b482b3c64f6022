import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { readWhole } from '../../../lib/typedNumbers';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { Chip } from '../../../ui/fields/Chip';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { formatSetValues, formatWeight } from '../workoutMaths';
import { EffortPicker } from './EffortPicker';
import { NumberStepper } from './NumberStepper';
import { steppedReps, steppedWeight, WEIGHT_STEP_KG } from './quickEdit';
import type { SetKind, SetTexts } from './setEntry';
import type { ShownSet } from './setTable';

export type QuickEditResult = SetTexts & { rpe: number | null; setType: SetKind | null };

type FormProps = {
  /** What the form starts with. What comes later must not replace what is being typed. */
  value: SetTexts & { rpe?: number | null };
  /** The last working set of this session, and the same set of the previous one, to start from. */
  lastSet?: ShownSet | null;
  lastTime?: ShownSet | null;
  showRpe?: boolean;
  /** Without one, the kind of the set is no question. */
  setType?: SetKind | null;
  /** What the set counts; repetitions unless told otherwise. */
  amountUnit?: string;
  onDone: (result: QuickEditResult) => void;
};

type SetQuickEditSheetProps = FormProps & { visible: boolean; title: string; onClose: () => void };

/** Changes the numbers of a set before it is logged. */
export function SetQuickEditSheet({ visible, title, onClose, ...form }: SetQuickEditSheetProps) {
  return (
    <BottomSheet visible={visible} title={title} onClose={onClose} scroll={false}>
      <QuickEditForm {...form} />
    </BottomSheet>
  );
}

const KINDS = [
  { kind: 'normal', label: 'ui.components.setQuickEditSheet.typeNormal' },
  { kind: 'drop', label: 'ui.components.setQuickEditSheet.typeDrop' },
  { kind: 'failure', label: 'ui.components.setQuickEditSheet.typeFailure' },
] as const;

function QuickEditForm({
  value,
  lastSet,
  lastTime,
  showRpe = false,
  setType,
  amountUnit,
  onDone,
}: FormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [weight, setWeight] = useState(value.weight);
  const [reps, setReps] = useState(value.reps);
  const [rpe, setRpe] = useState(value.rpe ?? null);
  const [kind, setKind] = useState(setType ?? 'normal');

  const fill = (set: ShownSet) => {
    setWeight(set.weightKg === null ? '' : formatWeight(set.weightKg));
    setReps(String(set.reps));
  };
  const done = () =>
    onDone({
      weight: weight.trim(),
      reps: String(readWhole(reps)),
      rpe: showRpe ? rpe : null,
      setType: setType ? kind : null,
    });

  const lastTimeValues = formatSetValues(lastTime);
  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        <NumberStepper
          value={weight}
          unit={translate('ui.components.setQuickEditSheet.kgUnit')}
          label={translate('ui.components.setQuickEditSheet.weightA11y')}
          keyboardType="decimal-pad"
          step={WEIGHT_STEP_KG}
          lessLabel={translate('ui.components.setQuickEditSheet.minusKg', { kg: WEIGHT_STEP_KG })}
          moreLabel={translate('ui.components.setQuickEditSheet.plusKg', { kg: WEIGHT_STEP_KG })}
          onType={setWeight}
          onStep={(step) => setWeight(steppedWeight(weight, step))}
        />
        <NumberStepper
          value={reps}
          unit={
            amountUnit ?? translate('ui.components.setQuickEditSheet.repsUnit', { count: readWhole(reps) })
          }
          label={amountUnit ?? translate('ui.components.setQuickEditSheet.repsA11y')}
          keyboardType="number-pad"
          step={1}
          lessLabel={
            amountUnit
              ? translate('ui.components.stepper.decrease', { label: amountUnit })
              : translate('ui.components.setQuickEditSheet.oneRepFewer')
          }
          moreLabel={
            amountUnit
              ? translate('ui.components.stepper.increase', { label: amountUnit })
              : translate('ui.components.setQuickEditSheet.oneMoreRep')
          }
          onType={setReps}
          onStep={(step) => setReps(steppedReps(reps, step))}
        />
        {(lastSet || lastTime) && (
          <View style={styles.chips}>
            {lastSet && (
              <Chip
                label={translate('ui.components.setQuickEditSheet.sameAsLast')}
                accessibilityLabel={translate('ui.components.setQuickEditSheet.sameAsLastA11y', {
                  values: formatSetValues(lastSet),
                })}
                selected={false}
                onPress={() => fill(lastSet)}
              />
            )}
            {lastTime && (
              <Chip
                label={translate('ui.components.setQuickEditSheet.lastTime', { values: lastTimeValues })}
                accessibilityLabel={translate('ui.components.setQuickEditSheet.lastTimeA11y', {
                  values: lastTimeValues,
                })}
                selected={false}
                onPress={() => fill(lastTime)}
              />
            )}
          </View>
        )}
        {setType && (
          <View style={styles.chips}>
            {KINDS.map((option) => (
              <Chip
                key={option.kind}
                label={translate(option.label)}
                selected={option.kind === kind}
                onPress={() => setKind(option.kind)}
              />
            ))}
          </View>
        )}
        {showRpe && (
          <View style={styles.effort}>
            <Text style={styles.label}>
              {translate('ui.components.setQuickEditSheet.rpe')}{' '}
              <Text style={styles.note}>{translate('ui.components.setQuickEditSheet.rpeOptional')}</Text>
            </Text>
            <EffortPicker value={rpe} onChange={setRpe} />
          </View>
        )}
      </ScrollView>
      <Button
        label={translate('ui.components.setQuickEditSheet.done')}
        disabled={readWhole(reps) < 1}
        onPress={done}
        style={styles.done}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { flexGrow: 0 },
    content: { gap: spacing.md, paddingHorizontal: spacing.md, paddingBottom: spacing.sm },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    effort: { gap: spacing.sm },
    label: { ...typography.label, color: colors.textPrimary },
    note: { ...typography.meta, color: colors.textMuted },
    done: { minHeight: 56, marginHorizontal: spacing.md, marginTop: spacing.sm, marginBottom: spacing.md },
  }),
);
