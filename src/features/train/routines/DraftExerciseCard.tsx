import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Stepper } from '../../../ui/pickers/Stepper';
import { Text } from '../../../ui/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme';
import { capitalised } from '../../workout/swap/words';
import type { RoutineDraftExercise } from './routineDraft';

type DraftExerciseCardProps = {
  exercise: RoutineDraftExercise;
  isFirst: boolean;
  isLast: boolean;
  onMove: (step: -1 | 1) => void;
  onRemove: () => void;
  onChange: (change: Partial<RoutineDraftExercise>) => void;
};

/** One exercise of the routine that is being edited. */
export function DraftExerciseCard(props: DraftExerciseCardProps) {
  const { exercise, isFirst, isLast, onMove, onRemove, onChange } = props;
  const styles = useStyles();
  const translate = useTranslate();
  const { name, muscleGroup, targetSets, targetReps, restSeconds } = exercise;
  return (
    // The same controls stand on every card: its name tells which they belong to.
    <Card role="group" aria-label={name}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" aria-level={3} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.muscle}>{capitalised(muscleGroup)}</Text>
        </View>
        <View style={styles.actions}>
          <SmallAction
            label={translate('ui.train.routineEditor.moveUp')}
            disabled={isFirst}
            onPress={() => onMove(-1)}
          />
          <SmallAction
            label={translate('ui.train.routineEditor.moveDown')}
            disabled={isLast}
            onPress={() => onMove(1)}
          />
          <SmallAction label={translate('ui.train.routineEditor.remove')} onPress={onRemove} />
        </View>
      </View>
      <Stepper
        label={translate('ui.train.routineEditor.setsLabel')}
        unit={translate('ui.train.routineEditor.setsUnit')}
        value={targetSets}
        min={1}
        max={20}
        onChange={(sets) => onChange({ targetSets: sets })}
      />
      <Stepper
        label={translate('ui.train.routineEditor.repsLabel')}
        unit={translate('ui.train.routineEditor.repsUnit')}
        value={targetReps}
        min={1}
        max={200}
        onChange={(reps) => onChange({ targetReps: reps })}
      />
      <Stepper
        label={translate('ui.train.routineEditor.restLabel')}
        unit={translate('ui.train.routineEditor.secUnit')}
        value={restSeconds}
        min={0}
        max={600}
        step={15}
        onChange={(seconds) => onChange({ restSeconds: seconds })}
      />
    </Card>
  );
}

type SmallActionProps = { label: string; disabled?: boolean; onPress: () => void };

function SmallAction({ label, disabled = false, onPress }: SmallActionProps) {
  const styles = useStyles();
  return (
    <PressSurface
      role="button"
      aria-label={label}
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
    name: { ...typography.h3, color: colors.textPrimary },
    muscle: { ...typography.meta, color: colors.textMuted },
    actions: { flexDirection: 'row', marginLeft: 'auto', marginRight: -spacing.sm },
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
