import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { ExerciseMenuSheet } from '../../../ui/dialogs/ExerciseMenuSheet';
import type { IconName } from '../../../ui/Icon';
import type { SessionExerciseItem } from '../sessionExercises';
import type { ExerciseAction } from './exerciseActions';

const LOOKS: Record<ExerciseAction, { icon: IconName; label: TextKey }> = {
  warmups: { icon: 'flame', label: 'ui.train.activeWorkout.addWarmups' },
  replace: { icon: 'swap', label: 'ui.train.activeWorkout.replaceExercise' },
  superset: { icon: 'swap', label: 'ui.train.activeWorkout.supersetWith' },
  unsuperset: { icon: 'x', label: 'ui.train.activeWorkout.removeFromSuperset' },
  notes: { icon: 'pencil', label: 'ui.train.activeWorkout.notesDetails' },
  rest: { icon: 'clock', label: 'ui.train.activeWorkout.restTimer' },
  plates: { icon: 'sliders', label: 'ui.train.activeWorkout.plateCalculator' },
  remove: { icon: 'trash', label: 'ui.train.activeWorkout.removeFromWorkout' },
};

type ExerciseMenuProps = {
  visible: boolean;
  item: SessionExerciseItem;
  actions: readonly ExerciseAction[];
  restSeconds: number;
  onAction: (action: ExerciseAction) => void;
  onClose: () => void;
};

/** Everything about the current exercise but logging its sets. */
export function ExerciseMenu({ visible, item, actions, restSeconds, onAction, onClose }: ExerciseMenuProps) {
  const translate = useTranslate();
  return (
    <ExerciseMenuSheet
      visible={visible}
      title={item.exercise.name}
      items={actions.map((action) => ({
        key: action,
        icon: LOOKS[action].icon,
        label: translate(LOOKS[action].label, { group: item.supersetGroup }),
        value: action === 'rest' ? `${restSeconds} s` : undefined,
        onPress: () => onAction(action),
      }))}
      onClose={onClose}
    />
  );
}
