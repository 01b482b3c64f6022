import { useState } from 'react';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { ExercisePickerSheet } from '../../exercise-picker/ExercisePickerSheet';
import { searchExercises } from '../../exercise-picker/searchExercises';

type RoutineExercisePickerProps = {
  visible: boolean;
  onPick: (exercise: Exercise) => void;
  onClose: () => void;
};

/** Whoever closes it without a pick finds their search again. */
export function RoutineExercisePicker({ visible, onPick, onClose }: RoutineExercisePickerProps) {
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  return (
    <ExercisePickerSheet
      visible={visible}
      title={translate('ui.train.routineEditor.pickerTitle')}
      search={search}
      onSearch={setSearch}
      placeholder={translate('ui.train.routineEditor.searchPlaceholder')}
      find={(exercises, text) => searchExercises(exercises, text, { also: ['muscleGroup'], most: 60 })}
      noneText={translate('ui.train.routineEditor.noMatch')}
      line={({ muscleGroup, equipment }) => `${exerciseWord(muscleGroup)} · ${exerciseWord(equipment)}`}
      spokenLabelOf={({ name }) => translate('ui.train.routineEditor.addA11y', { name })}
      onPick={(exercise) => {
        setSearch('');
        onPick(exercise);
      }}
      onClose={onClose}
    />
  );
}
