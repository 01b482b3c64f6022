import type { SetLog } from '../../../api/workoutSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { AddExerciseSheet } from '../changes/AddExerciseSheet';
import { ExerciseSheets, type ExerciseSheetsProps } from '../changes/ExerciseSheets';
import type { SessionExerciseItem } from '../sessionExercises';
import { type EditedRow, NextSetSheet } from '../sets/NextSetSheet';
import { SetEditSheet } from '../sets/SetEditSheet';
import type { SetTableView } from '../sets/setTable';

/** What lies over the workout: one sheet at a time, and each opening is an object of its own. */
export type OpenSheet =
  | ({ kind: 'nextSet' } & EditedRow)
  | { kind: 'loggedSet'; set: SetLog }
  | { kind: 'menu' | 'superset' | 'rest' | 'plates' | 'add' }
  /** `pauses`: the workout was running and goes on when the sheet closes. */
  | { kind: 'safety'; pauses: boolean };

type WorkoutSheetsProps = Omit<ExerciseSheetsProps, 'item' | 'view'> & {
  item?: SessionExerciseItem;
  view: SetTableView | null;
};

export function WorkoutSheets({ item, view, ...props }: WorkoutSheetsProps) {
  const translate = useTranslate();
  const { open, sessionId, exercises, place, setPlace, list, onClose } = props;
  const loggedSet = open?.kind === 'loggedSet' ? open.set : null;
  return (
    <>
      {item && view && (
        <>
          <NextSetSheet
            edited={open?.kind === 'nextSet' ? open : null}
            item={item}
            view={view}
            entry={place.entry}
            onChange={(entry) => setPlace((current) => ({ ...current, entry }))}
            onClose={onClose}
          />
          <ExerciseSheets {...props} item={item} view={view} />
        </>
      )}
      <AddExerciseSheet
        visible={open?.kind === 'add'}
        excludeIds={exercises.map(({ exercise }) => exercise.id)}
        onPick={(exerciseId) => {
          onClose();
          list.add(exerciseId);
        }}
        onClose={onClose}
      />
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
