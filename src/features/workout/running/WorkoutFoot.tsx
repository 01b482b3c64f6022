import { useDeferredValue, useMemo } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import type { SessionExerciseItem } from '../sessionExercises';
import { DiscardButton } from './DiscardButton';
import { WorkoutSheetList, type WorkoutSheetListProps } from './WorkoutSheetList';

type WorkoutFootProps = WorkoutSheetListProps & {
  item?: SessionExerciseItem;
  isChanging: boolean;
  onAdd: () => void;
  isDiscarding: boolean;
  onDiscard: () => void;
};

/** What stands below the exercise at hand. It may follow a moment later than the row under the thumb. */
export function WorkoutFoot({
  item,
  isChanging,
  onAdd,
  isDiscarding,
  onDiscard,
  activeIndex,
  setLogs,
  ...others
}: WorkoutFootProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const listed = useDeferredValue(
    useMemo(() => ({ activeIndex, setLogs }), [activeIndex, setLogs]),
    null,
  );
  if (!listed) return null;
  return (
    <>
      <WorkoutSheetList {...others} {...listed} />
      {item && item.sessionExerciseId !== null && (
        <Button
          variant="text"
          label={translate('ui.train.activeWorkout.addExercise')}
          accessibilityLabel={translate('ui.train.activeWorkout.addExerciseA11y')}
          disabled={isChanging}
          onPress={onAdd}
        />
      )}
      {item && (
        <Text style={styles.legend}>
          {translate('ui.train.activeWorkout.legend', {
            sets: item.targetSets > 1 ? `1–${item.targetSets}` : 1,
          })}
        </Text>
      )}
      <DiscardButton isDiscarding={isDiscarding} onPress={onDiscard} />
    </>
  );
}

const useStyles = themed((colors) => ({ legend: { ...typography.meta, color: colors.textSecondary } }));
