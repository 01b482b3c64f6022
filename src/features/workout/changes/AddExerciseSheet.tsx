import { useState } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { ExercisePickerSheet } from '../../exercise-picker/ExercisePickerSheet';
import { searchExercises } from '../../exercise-picker/searchExercises';

type AddExerciseSheetProps = {
  visible: boolean;
  /** The exercises of the workout. */
  excludeIds: readonly string[];
  onPick: (exerciseId: string) => void;
  onClose: () => void;
};

/** Every opening begins a new search. */
export function AddExerciseSheet({ visible, excludeIds, onPick, onClose }: AddExerciseSheetProps) {
  const translate = useTranslate();
  const [search, setSearch] = useState('');
  const [wasVisible, setWasVisible] = useState(visible);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setSearch('');
  }
  return (
    <ExercisePickerSheet
      visible={visible}
      title={translate('ui.components.addExerciseSheet.title')}
      search={search}
      onSearch={setSearch}
      placeholder={translate('ui.components.addExerciseSheet.searchPlaceholder')}
      searchLabel={translate('ui.components.addExerciseSheet.searchA11y')}
      find={(exercises, text) =>
        searchExercises(exercises, text, { also: ['muscleGroup', 'equipment'], most: 40, excludeIds })
      }
      noneText={translate('ui.components.addExerciseSheet.noResults')}
      line={({ muscleGroup, equipment }) => `${exerciseWord(muscleGroup)} · ${exerciseWord(equipment)}`}
      spokenLabelOf={({ name }) => translate('ui.components.addExerciseSheet.addA11y', { name })}
      icon="plus"
      onPick={({ id }) => onPick(id)}
      onClose={onClose}
    />
  );
}
