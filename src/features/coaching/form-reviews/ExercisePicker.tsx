import { useState } from 'react';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { ExercisePickerSheet } from '../../exercise-picker/ExercisePickerSheet';
import { searchExercises } from '../../exercise-picker/searchExercises';

type ExercisePickerProps = { visible: boolean; onPick: (exercise: Exercise) => void; onClose: () => void };

export function ExercisePicker({ visible, onPick, onClose }: ExercisePickerProps) {
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  return (
    <ExercisePickerSheet
      visible={visible}
      title={translate('ui.train.formAnalysis.pickerTitle')}
      search={search}
      onSearch={setSearch}
      placeholder={translate('ui.train.formAnalysis.searchPlaceholder')}
      find={(exercises, text) => searchExercises(exercises, text, { also: [], most: 60 })}
      noneText={translate('ui.train.formAnalysis.noMatches')}
      line={({ muscleGroup }) => exerciseWord(muscleGroup)}
      spokenLabelOf={({ name }) => translate('ui.train.formAnalysis.selectA11y', { name })}
      onPick={(exercise) => {
        setSearch('');
        onPick(exercise);
      }}
      onClose={onClose}
    />
  );
}
