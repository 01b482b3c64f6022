import { useTranslate } from '../../../i18n/useTranslate';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { isTimed, timeUnitFor } from '../exerciseTargets';
import type { SessionExerciseItem } from '../sessionExercises';
import { formatWeight } from '../workoutMaths';
import { type QuickEditResult, SetQuickEditSheet } from './SetQuickEditSheet';
import { enteredAmount, enteredWeight, type PlannedWarmUp, type SetEntry, type SetTexts } from './setEntry';
import type { SetTableView } from './setTable';

/** The row whose numbers are changed: a planned warm-up by its place, or the next working set. */
export type EditedRow = { warmUp?: number };

type NextSetSheetProps = {
  edited: EditedRow | null;
  item: SessionExerciseItem;
  view: SetTableView;
  entry: SetEntry;
  onChange: (entry: SetEntry) => void;
  onClose: () => void;
};

const warmUpTexts = (warmUp?: PlannedWarmUp): SetTexts => {
  const { weightKg = null, reps = '' } = warmUp ?? {};
  return { weight: weightKg === null ? '' : formatWeight(weightKg), reps: String(reps) };
};

export function NextSetSheet({ edited, item, view, entry, onChange, onClose }: NextSetSheetProps) {
  const translate = useTranslate();
  const shown = useLastNonNull(edited);
  const { name } = item.exercise;
  const warmUp = shown?.warmUp;
  const frame = { visible: edited !== null, onClose };
  if (warmUp !== undefined) {
    const done = ({ weight, reps }: QuickEditResult) => {
      const changed = { weightKg: enteredWeight(weight), reps: enteredAmount(reps) };
      onChange({ ...entry, warmUps: entry.warmUps.map((row, index) => (index === warmUp ? changed : row)) });
      onClose();
    };
    return (
      <SetQuickEditSheet
        {...frame}
        title={translate('ui.train.activeWorkout.quickEditWarmupTitle', { name })}
        value={warmUpTexts(entry.warmUps[warmUp])}
        onDone={done}
      />
    );
  }

  const { next, lastStraight, lastTime } = view;
  const unit =
    timeUnitFor(item) === 'min' ? 'ui.train.coachTargets.unitMin' : 'ui.train.coachTargets.unitSec';
  const done = ({ weight, reps, rpe, setType }: QuickEditResult) => {
    onChange({ ...entry, typed: { weight, reps }, rpe, kind: setType ?? entry.kind });
    onClose();
  };
  return (
    <SetQuickEditSheet
      {...frame}
      title={translate('ui.train.activeWorkout.quickEditSetTitle', { number: next.number, name })}
      value={{ weight: next.weight, reps: next.reps, rpe: entry.rpe }}
      lastSet={lastStraight}
      lastTime={lastTime}
      showRpe
      setType={entry.kind}
      amountUnit={isTimed(item) ? translate(unit) : undefined}
      onDone={done}
    />
  );
}
