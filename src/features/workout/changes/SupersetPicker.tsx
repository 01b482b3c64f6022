import { useTranslate } from '../../../i18n/useTranslate';
import { ExerciseMenuSheet } from '../../../ui/dialogs/ExerciseMenuSheet';
import type { SessionExerciseItem } from '../sessionExercises';
import { supersetCandidates } from './exerciseActions';

type SupersetPickerProps = {
  visible: boolean;
  exercises: readonly SessionExerciseItem[];
  current: number;
  onPick: (partner: SessionExerciseItem) => void;
  onClose: () => void;
};

export function SupersetPicker({ visible, exercises, current, onPick, onClose }: SupersetPickerProps) {
  const translate = useTranslate();
  return (
    <ExerciseMenuSheet
      visible={visible}
      title={translate('ui.train.activeWorkout.supersetWith')}
      items={supersetCandidates(exercises, current).map((place) => {
        const partner = exercises[place]!;
        return {
          key: partner.id,
          label: partner.exercise.name,
          icon: 'dumbbell',
          value: translate(
            place > current ? 'ui.train.activeWorkout.later' : 'ui.train.activeWorkout.earlier',
          ),
          onPress: () => onPick(partner),
        };
      })}
      footnote={translate('ui.train.activeWorkout.supersetFootnote')}
      onClose={onClose}
    />
  );
}
