import type { SetLog } from '../../../api/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SessionExerciseItem } from '../sessionExercises';
import { type EditedRow, NextSetSheet } from '../sets/NextSetSheet';
import { SetEditSheet } from '../sets/SetEditSheet';
import type { SetEntry } from '../sets/setEntry';
import type { SetTableView } from '../sets/setTable';

/** What lies over the workout: one sheet at a time, and each opening is an object of its own. */
export type OpenSheet = ({ kind: 'nextSet' } & EditedRow) | { kind: 'loggedSet'; set: SetLog };

type WorkoutSheetsProps = {
  open: OpenSheet | null;
  sessionId: string;
  item?: SessionExerciseItem;
  view: SetTableView | null;
  entry: SetEntry;
  onChange: (entry: SetEntry) => void;
  onClose: () => void;
};

export function WorkoutSheets({ open, sessionId, item, view, entry, onChange, onClose }: WorkoutSheetsProps) {
  const translate = useTranslate();
  const loggedSet = open?.kind === 'loggedSet' ? open.set : null;
  return (
    <>
      {item && view && (
        <NextSetSheet
          edited={open?.kind === 'nextSet' ? open : null}
          item={item}
          view={view}
          entry={entry}
          onChange={onChange}
          onClose={onClose}
        />
      )}
      <SetEditSheet
        sessionId={sessionId}
        set={loggedSet}
        offline
        title={translate(
          loggedSet?.isWarmup ? 'ui.train.activeWorkout.editWarmupSet' : 'ui.train.activeWorkout.editSet',
        )}
        onClose={onClose}
      />
    </>
  );
}
