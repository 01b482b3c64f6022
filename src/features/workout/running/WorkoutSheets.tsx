import { useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { AddExerciseSheet } from '../changes/AddExerciseSheet';
import { ExerciseSheets, type ExerciseSheetsProps } from '../changes/ExerciseSheets';
import type { SessionExerciseItem } from '../sessionExercises';
import { NextSetSheet } from '../sets/NextSetSheet';
import { SetEditSheet } from '../sets/SetEditSheet';
import type { SetTableView } from '../sets/setTable';

type WorkoutSheetsProps = Omit<ExerciseSheetsProps, 'item' | 'view'> & {
  item?: SessionExerciseItem;
  view: SetTableView | null;
};

/** Before the first of them opens, they would be drawn for nothing with every set. Once open, each can slide out. */
export function WorkoutSheets(props: WorkoutSheetsProps) {
  const [isUsed, setIsUsed] = useState(false);
  if (props.open && !isUsed) setIsUsed(true);
  return isUsed && <Sheets {...props} />;
}

function Sheets({ item, view, ...props }: WorkoutSheetsProps) {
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
