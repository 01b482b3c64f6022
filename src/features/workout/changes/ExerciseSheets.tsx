import { readDecimal } from '../../../lib/typedNumbers';
import type { OpenSheet } from '../openSheet';
import { PlateCalculatorSheet } from '../plates/PlateCalculatorSheet';
import type { SessionExerciseItem } from '../sessionExercises';
import { ExerciseMenu } from './ExerciseMenu';
import { exerciseActions } from './exerciseActions';
import { InWorkoutSafetySheet } from './InWorkoutSafetySheet';
import { RestPicker } from './RestPicker';
import { SupersetPicker } from './SupersetPicker';
import { type ExerciseActions, useExerciseActions } from './useExerciseActions';

export type ExerciseSheetsProps = ExerciseActions & {
  open: OpenSheet | null;
  exercises: SessionExerciseItem[];
  defaultRest: number;
  onClose: () => void;
  /** Goes on to the next exercise, or finishes after the last one. */
  onNext: () => void;
};

/** The sheets that change the current exercise, or the workout around it. */
export function ExerciseSheets(props: ExerciseSheetsProps) {
  const { open, exercises, defaultRest, onClose, onNext, sessionId, item, view, place } = props;
  const { run, swap, skip, linkWith, enterWeight } = useExerciseActions(props);
  const weightKg = readDecimal(view.next.weight);
  /** The workout goes on before anything else opens. */
  const leaveTo = (next: () => void) => () => {
    onClose();
    next();
  };
  return (
    <>
      <ExerciseMenu
        visible={open?.kind === 'menu'}
        item={item}
        actions={exerciseActions(exercises, place.index, view, place.entry)}
        restSeconds={item.restSeconds ?? defaultRest}
        onAction={run}
        onClose={onClose}
      />
      <SupersetPicker
        visible={open?.kind === 'superset'}
        exercises={exercises}
        current={place.index}
        onPick={linkWith}
        onClose={onClose}
      />
      <RestPicker
        visible={open?.kind === 'rest'}
        sessionId={sessionId}
        item={item}
        defaultRest={defaultRest}
        onClose={onClose}
      />
      <PlateCalculatorSheet
        visible={open?.kind === 'plates'}
        initialKg={weightKg !== null && weightKg > 0 ? weightKg : null}
        onUse={enterWeight}
        onClose={onClose}
      />
      <InWorkoutSafetySheet
        visible={open?.kind === 'safety'}
        canSwap={view.logged.length === 0}
        isLastExercise={place.index === exercises.length - 1}
        onPainSwap={(area) => leaveTo(() => swap('joint_pain', area))()}
        onEquipmentSwap={leaveTo(() => swap('equipment_busy'))}
        onSkip={leaveTo(() => {
          onNext();
          skip();
        })}
        onResume={onClose}
      />
    </>
  );
}
