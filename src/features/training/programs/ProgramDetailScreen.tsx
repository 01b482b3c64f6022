import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { Image, StyleSheet, View } from 'react-native';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { type Program, type ProgramWorkout, programQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { labelIn } from '../../../lib/account/optionLabels';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { ListRow } from '../../../ui/cards/ListRow';
import { Pill } from '../../../ui/cards/Pill';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Icon } from '../../../ui/Icon';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { CoachTag } from '../../coaching/coached-plan/CoachTag';
import { WeekPlanCard } from '../week/WeekPlanCard';
import { programWeek } from './programWeek';

const programTypeLabel = labelIn({
  endurance: 'ui.train.programDetail.typeEndurance',
  'fat loss': 'ui.train.programDetail.typeFatLoss',
  mobility: 'ui.train.programDetail.typeMobility',
  nutrition: 'ui.train.programDetail.typeNutrition',
  strength: 'ui.train.programDetail.typeStrength',
  wellness: 'ui.train.programDetail.typeWellness',
});

type Props = NativeStackScreenProps<TrainRoutes, 'ProgramDetail'>;

/** What a programme is for, and the workouts it holds. */
export function ProgramDetailScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: program, isError, refetch } = useQuery(programQuery(route.params.programId));
  // In a wide window a low picture would lose its heads.
  const height = Math.max(180, 0.48 * useChartWidth());
  const openWorkout = (workoutId: string) => navigation.navigate('WorkoutDetail', { workoutId });
  return (
    <ScreenContainer title={program?.name ?? translate('workout.program')}>
      {program ? (
        <>
          {program.imageUrl ? (
            <Image source={{ uri: program.imageUrl }} accessible={false} style={[styles.image, { height }]} />
          ) : null}
          <AboutCard program={program} />
          <ProgramWorkouts program={program} onOpenWorkout={openWorkout} />
        </>
      ) : (
        <WaitingState failed={isError} onRetry={refetch} />
      )}
    </ScreenContainer>
  );
}

function AboutCard({ program: { durationWeeks, type, description } }: { program: Program }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.about}>
      <View style={styles.facts}>
        <View style={styles.tile}>
          <Icon name="dumbbell" size={26} color={colors.accent} />
        </View>
        <View style={styles.pills}>
          <Pill
            icon="calendar"
            label={translate('ui.train.programDetail.durationWeeks', { count: durationWeeks })}
          />
          <Pill label={programTypeLabel(type)} />
        </View>
      </View>
      <Text style={styles.description}>{description}</Text>
    </Card>
  );
}

type ProgramWorkoutsProps = { program: Program; onOpenWorkout: (workoutId: string) => void };

function ProgramWorkouts({ program, onOpenWorkout }: ProgramWorkoutsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { workouts, schedule } = program;
  const { data: next, isLoading } = useQuery({ ...nextWorkoutQuery(), enabled: Boolean(schedule?.length) });
  const week = programWeek(program, next);
  if (isLoading) return <PageSpinner />;
  if (week) return <WeekPlanCard week={week} onOpenWorkout={onOpenWorkout} />;
  return (
    <View style={styles.workouts}>
      <Heading>
        {translate('ui.train.programDetail.workoutsHeading')}{' '}
        <Text style={styles.count}>({workouts.length})</Text>
      </Heading>
      {workouts.map((workout) => (
        <WorkoutRow key={workout.id} workout={workout} onOpen={() => onOpenWorkout(workout.id)} />
      ))}
      {workouts.length === 0 && (
        <Text style={styles.none}>{translate('workout.programDetail.noWorkouts')}</Text>
      )}
    </View>
  );
}

function WorkoutRow({ workout, onOpen }: { workout: ProgramWorkout; onOpen: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, durationMinutes, intensity, changedByCoach } = workout;
  return (
    <ListRow
      icon="flame"
      tint={colors.orange}
      tintSoft="rgba(251,146,60,0.16)"
      title={name}
      subtitle={translate('ui.train.programDetail.workoutSubtitle', {
        minutes: durationMinutes,
        intensity: exerciseWord(intensity),
      })}
      right={
        changedByCoach ? (
          <View style={styles.end}>
            <CoachTag label={translate('coachPlan.changedByYourCoach')} />
            <Icon name="chevron-right" color={colors.textMuted} />
          </View>
        ) : undefined
      }
      onPress={onOpen}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    image: {
      width: '100%',
      borderRadius: radius.card,
      backgroundColor: colors.surfaceHigh,
    },
    about: { gap: spacing.md },
    facts: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    tile: {
      width: 56,
      height: 56,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.accentSoft,
    },
    pills: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    description: { ...typography.body, color: colors.textSecondary },
    workouts: { gap: 12 },
    count: { ...typography.meta, color: colors.textMuted },
    none: { ...typography.bodySmall, color: colors.textMuted },
    end: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  }),
);
