import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { TRAINING_RANGES } from '../../../lib/training/trainingRanges';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Stepper } from '../../../ui/pickers/Stepper';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { moved, type RoutineDraftExercise } from './routineDraft';

export type ChangeDraftList = (change: (rows: RoutineDraftExercise[]) => RoutineDraftExercise[]) => void;

type DraftExerciseCardProps = {
  exercise: RoutineDraftExercise;
  index: number;
  isLast: boolean;
  changeList: ChangeDraftList;
};

/** One exercise of the routine that is being edited. A change of one, or of the name, leaves the others alone. */
export const DraftExerciseCard = memo(function DraftExerciseCard(props: DraftExerciseCardProps) {
  const { exercise, index, isLast, changeList } = props;
  const styles = useStyles();
  const translate = useTranslate();
  const { key, name, muscleGroup, targetSets, targetReps, restSeconds } = exercise;
  const change = (changed: Partial<RoutineDraftExercise>) =>
    changeList((rows) => rows.map((row) => (row.key === key ? { ...row, ...changed } : row)));
  const moveTo = (place: number) => changeList((rows) => moved(rows, index, place));
  return (
    // The same controls stand on every card. Not every screen reader names the card that they belong to.
    <Card role="group" aria-label={name}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Heading level={3}>{name}</Heading>
          <Text style={styles.muscle}>{exerciseWord(muscleGroup)}</Text>
        </View>
        <View style={styles.actions}>
          <SmallAction
            hint={name}
            label={translate('ui.train.routineEditor.moveUp')}
            disabled={index === 0}
            onPress={() => moveTo(index - 1)}
          />
          <SmallAction
            hint={name}
            label={translate('ui.train.routineEditor.moveDown')}
            disabled={isLast}
            onPress={() => moveTo(index + 1)}
          />
          <SmallAction
            hint={name}
            label={translate('ui.train.routineEditor.remove')}
            onPress={() => changeList((rows) => rows.filter((row) => row.key !== key))}
          />
        </View>
      </View>
      <Stepper
        label={translate('ui.train.routineEditor.setsLabel')}
        unit={translate('ui.train.routineEditor.setsUnit', { count: targetSets })}
        value={targetSets}
        {...TRAINING_RANGES.routineSets}
        onChange={(sets) => change({ targetSets: sets })}
      />
      <Stepper
        label={translate('ui.train.routineEditor.repsLabel')}
        unit={translate('ui.train.routineEditor.repsUnit', { count: targetReps })}
        value={targetReps}
        {...TRAINING_RANGES.routineReps}
        onChange={(reps) => change({ targetReps: reps })}
      />
      <Stepper
        label={translate('ui.train.routineEditor.restLabel')}
        unit={translate('ui.train.routineEditor.secUnit')}
        value={restSeconds}
        {...TRAINING_RANGES.exerciseRestSeconds}
        step={15}
        onChange={(seconds) => change({ restSeconds: seconds })}
      />
    </Card>
  );
});

type SmallActionProps = { label: string; hint: string; disabled?: boolean; onPress: () => void };

function SmallAction({ label, hint, disabled = false, onPress }: SmallActionProps) {
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={label}
      accessibilityHint={hint}
      disabled={disabled}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-4}
      pressedOpacity={0.7}
      style={disabled && styles.disabled}
      contentStyle={styles.target}
    >
      <Text style={styles.action}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    titles: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
    muscle: { ...typography.meta, color: colors.textMuted },
    actions: {
      flexShrink: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'flex-end',
      marginLeft: 'auto',
      marginRight: -spacing.sm,
    },
    target: {
      minWidth: touch.min,
      minHeight: touch.min,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.sm,
    },
    action: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
    disabled: { opacity: 0.35 },
  }),
);
