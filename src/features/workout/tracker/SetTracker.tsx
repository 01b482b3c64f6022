import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SetLog } from '../../../api/training/workoutSessions';
import { useWorkoutSettings } from '../../../api/training/workoutSettings';
import { useTranslate } from '../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { readWhole } from '../../../lib/typedNumbers';
import { clock } from '../../../platform/clock';
import { Button } from '../../../ui/buttons/Button';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { Heading } from '../../../ui/text/Heading';
import { spacing, themed } from '../../../ui/theme/theme';
import { CoachExerciseLines } from '../../coaching/coached-plan/CoachExerciseLines';
import { OfflineSyncNotice } from '../queue/OfflineSyncNotice';
import { saveSet } from '../queue/offlineSets';
import { nextSetNumber } from '../queue/queuedSession';
import { RestTimer } from '../rest/RestTimer';
import type { SessionExerciseItem } from '../sessionExercises';
import { SetEditSheet } from '../sets/SetEditSheet';
import { EffortScale } from './EffortScale';
import { LargeNumberField } from './LargeNumberField';
import { SetHistory } from './SetHistory';
import { afterSet, EMPTY_SET, inUnit, proposedSet, trackedSetInput, weightText } from './trackedSet';

const KINDS = [
  { kind: 'warmup', label: 'ui.train.setRestTracker.warmupSet' },
  { kind: 'drop', label: 'ui.train.setRestTracker.dropSet' },
  { kind: 'failure', label: 'ui.train.setRestTracker.toFailure' },
] as const;

/** The same for everybody, whatever rests are set elsewhere. */
const REST_SECONDS = 90;

type SetTrackerProps = {
  sessionId: string;
  item: SessionExerciseItem;
  /** Of the exercise, by number. */
  sets: SetLog[];
  /** All of the last time that this workout was done. */
  previousSets: SetLog[];
  onBack: () => void;
};

export function SetTracker({ sessionId, item, sets, previousSets, onBack }: SetTrackerProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const unit = useWorkoutSettings().data?.weightUnit ?? 'kg';
  const [entered, setEntered] = useState(EMPTY_SET);
  /** In epoch milliseconds; null before the first set that is logged here. */
  const [restSince, setRestSince] = useState<number | null>(null);
  const [edited, setEdited] = useState<SetLog | null>(null);

  const last = sets.at(-1);
  const proposed = proposedSet(item, sets, previousSets);
  const weight = entered.weight ?? weightText(proposed.weightKg, unit);
  const reps = entered.reps ?? proposed.reps;
  const [unitBefore, setUnitBefore] = useState(unit);
  if (unitBefore !== unit) {
    setUnitBefore(unit);
    setEntered(inUnit(entered, unitBefore, unit));
  }
  const change = (changed: Partial<typeof entered>) => setEntered((current) => ({ ...current, ...changed }));

  const log = async () => {
    const after = afterSet(entered);
    setEntered(after);
    const now = clock.now().getTime();
    setRestSince(now);
    try {
      await saveSet(sessionId, trackedSetInput(item, sets, entered, unit, proposed));
    } catch (failure) {
      setEntered((current) => (current === after ? entered : current));
      // The rest that ran before goes on.
      setRestSince((current) => (current === now ? restSince : current));
      showFailure(
        failure,
        translate('ui.train.setRestTracker.logErrorTitle'),
        translate('ui.train.setRestTracker.logErrorBody'),
      );
    }
  };

  return (
    <ScreenContainer
      title={item.exercise.name}
      subtitle={translate('ui.train.setRestTracker.setOf', {
        current: Math.min(nextSetNumber(sets), item.targetSets),
        total: item.targetSets,
      })}
      onBack={onBack}
      backLabel={translate('ui.train.setRestTracker.backA11y')}
      edges={['top', 'bottom']}
      scroll={false}
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={screenFrame.room}
        contentContainerStyle={screenFrame.body}
      >
        <CoachExerciseLines info={item.coachInfo} weightUnit={unit} />
        <OfflineSyncNotice sessionId={sessionId} />
        <View style={styles.numbers}>
          <LargeNumberField
            caption={translate('ui.train.setRestTracker.weightLabel')}
            label={translate('ui.train.setRestTracker.weightA11y', { unit })}
            unit={unit}
            keyboardType="decimal-pad"
            value={weight}
            onType={(typed) => change({ weight: typed })}
            hint={
              typeof last?.weightKg === 'number'
                ? translate('ui.train.setRestTracker.lastSetWeight', {
                    weight: weightText(last.weightKg, unit),
                    unit,
                  })
                : undefined
            }
          />
          <LargeNumberField
            caption={translate('ui.train.setRestTracker.repsLabel')}
            label={translate('ui.train.setRestTracker.repsA11y')}
            keyboardType="number-pad"
            value={reps}
            onType={(typed) => change({ reps: typed })}
            hint={
              last?.reps ? translate('ui.train.setRestTracker.lastSetReps', { count: last.reps }) : undefined
            }
          />
        </View>
        <View style={styles.kinds}>
          {KINDS.map(({ kind, label }) => (
            <ToggleRow
              key={kind}
              title={translate(label)}
              value={entered.kind === kind}
              onValueChange={(isOn) => change({ kind: isOn ? kind : 'normal' })}
            />
          ))}
        </View>
        <View style={styles.group}>
          <Heading>{translate('ui.train.setRestTracker.rpeHeading')}</Heading>
          <EffortScale value={entered.rpe} onChange={(rpe) => change({ rpe })} />
        </View>
        <RestTimer
          key={restSince}
          since={restSince ?? undefined}
          defaultSeconds={REST_SECONDS}
          autoStart={restSince !== null}
        />
        <TextField
          label={translate('ui.train.setRestTracker.noteLabel')}
          accessibilityLabel={translate('ui.train.setRestTracker.noteA11y')}
          placeholder={translate('ui.train.setRestTracker.notePlaceholder')}
          multiline
          maxLength={MAX_TEXT_LENGTH.setNote}
          value={entered.note}
          onChangeText={(note) => change({ note })}
        />
        <View style={styles.group}>
          <Heading>{translate('ui.train.setRestTracker.historyHeading')}</Heading>
          <SetHistory sets={sets} unit={unit} onEdit={setEdited} />
        </View>
      </ScrollView>
      <View style={styles.footer}>
        <Button
          label={translate('ui.train.setRestTracker.logSetButton')}
          disabled={readWhole(reps) < 1}
          onPress={log}
        />
      </View>
      <SetEditSheet sessionId={sessionId} set={edited} offline onClose={() => setEdited(null)} />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    numbers: { flexDirection: 'row', gap: 12 },
    kinds: { borderRadius: 12, backgroundColor: colors.surfaceContainer },
    group: { gap: spacing.sm },
    footer: { paddingVertical: spacing.sm },
  }),
);
