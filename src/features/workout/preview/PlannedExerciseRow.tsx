import { StyleSheet, View } from 'react-native';
import { exerciseCoach } from '../../../api/coaching/coachPlan';
import type { WorkoutExercise } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import type { WeightUnit } from '../../../lib/measures/weight';
import { IconButton } from '../../../ui/buttons/IconButton';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { ExercisePicture } from '../../../ui/marks/ExercisePicture';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { CoachExerciseLines, spokenCoachLines } from '../../coaching/coached-plan/CoachExerciseLines';
import { isTimed } from '../exerciseTargets';
import { targetLine } from './workoutPreview';

type PlannedExerciseRowProps = {
  row: WorkoutExercise;
  /** What to keep in reserve, unless it stands above for several exercises. */
  reserve: string | null;
  restSeconds: number;
  lastLoad: string | null;
  weightUnit?: WeightUnit;
  onOpen: () => void;
  /** Absent where it is too late for another exercise. */
  onSwap?: () => void;
};

export function PlannedExerciseRow(props: PlannedExerciseRowProps) {
  const styles = useStyles();
  const { row, reserve, restSeconds, lastLoad, weightUnit, onOpen, onSwap } = props;
  const translate = useTranslate();
  const { name, mediaUrl } = row.exercise;
  const time = formatMmSs(restSeconds);
  const target = targetLine(row, translate);
  const rest = lastLoad
    ? translate('ui.train.workoutDetail.restWithLast', { time, last: lastLoad })
    : translate('ui.train.workoutDetail.rest', { time });
  const coach = exerciseCoach(row);
  const coachLines = spokenCoachLines(coach, weightUnit, translate);
  return (
    <View style={styles.row}>
      <PressSurface
        accessibilityHint={[target, reserve, rest, coachLines].filter(Boolean).join('. ')}
        aria-label={translate('ui.train.workoutDetail.detailsA11y', { name })}
        onPress={onOpen}
        radius={radius.sm}
        ringOffset={-2}
        pressedOpacity={0.7}
        style={styles.details}
        contentStyle={styles.detailsContent}
      >
        <ExercisePicture url={mediaUrl} icon={isTimed(row) ? 'clock' : 'dumbbell'} />
        <View style={styles.lines}>
          <Text style={styles.name}>{name}</Text>
          <View>
            <Text style={styles.line}>{target}</Text>
            {reserve && <Text style={styles.line}>{reserve}</Text>}
            <Text style={styles.line}>{rest}</Text>
            <CoachExerciseLines info={coach} weightUnit={weightUnit} />
          </View>
        </View>
      </PressSurface>
      {onSwap && (
        <IconButton
          icon="swap"
          variant="plain"
          size={touch.min}
          accessibilityLabel={translate('ui.train.workoutDetail.swapA11y', { name })}
          onPress={onSwap}
        />
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', paddingRight: spacing.xs },
    details: { flex: 1 },
    detailsContent: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      paddingVertical: 10,
      paddingLeft: spacing.md,
    },
    lines: { flex: 1 },
    name: { ...typography.label, fontSize: 15, color: colors.textPrimary },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
