import { useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { isTimed, timeUnitFor } from '../exerciseTargets';
import type { SessionExerciseItem } from '../sessionExercises';
import { formatWeight } from '../workoutMaths';
import { type QuickEditResult, SetQuickEditSheet } from './SetQuickEditSheet';
import { readDecimal, readWhole, type SetEntry, type SetTexts } from './setEntry';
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

const textsOf = ({ warmUp }: EditedRow, { next }: SetTableView, { warmUps }: SetEntry): SetTexts => {
  const planned = warmUp === undefined ? undefined : warmUps[warmUp];
  if (!planned) return { weight: next.weight, reps: next.reps };
  const { weightKg, reps } = planned;
  return { weight: weightKg === null ? '' : formatWeight(weightKg), reps: String(reps) };
};

export function NextSetSheet({ edited, item, view, entry, onChange, onClose }: NextSetSheetProps) {
  const translate = useTranslate();
  // As they were when the sheet opened: a late answer of the server must not replace what is being typed,
  // and a closing sheet still shows what it was about.
  const [opened, setOpened] = useState({ row: edited, texts: { weight: '', reps: '' } });
  if (edited && edited !== opened.row) setOpened({ row: edited, texts: textsOf(edited, view, entry) });

  const { name } = item.exercise;
  const { texts } = opened;
  const warmUp = opened.row?.warmUp;
  const frame = { visible: edited !== null, onClose };
  if (warmUp !== undefined) {
    const done = ({ weight, reps }: QuickEditResult) => {
      const changed = { weightKg: readDecimal(weight), reps: readWhole(reps) };
      onChange({ ...entry, warmUps: entry.warmUps.map((row, index) => (index === warmUp ? changed : row)) });
      onClose();
    };
    return (
      <SetQuickEditSheet
        {...frame}
        title={translate('ui.train.activeWorkout.quickEditWarmupTitle', { name })}
        value={texts}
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
      value={{ ...texts, rpe: entry.rpe }}
      lastSet={lastStraight}
      lastTime={lastTime}
      showRpe
      setType={entry.kind}
      amountUnit={isTimed(item) ? translate(unit) : undefined}
      onDone={done}
    />
  );
}
