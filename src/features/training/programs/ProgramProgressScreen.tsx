import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { currentPlanQuery } from '../../../api/training/plans';
import { type ProgramProgress, programProgressQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { closePage } from '../../../navigation/closePage';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { QueryView } from '../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { percentDone } from './followedProgram';
import { InsightCard } from './InsightCard';
import { ProgramWeekCard } from './ProgramWeekCard';
import { useInsightAcceptance } from './useInsightAcceptance';
import { useStopProgram } from './useStopProgram';
import { WeekTiles } from './WeekTiles';
import { weeklyInsight } from './weeklyInsight';

type Props = NativeStackScreenProps<TrainRoutes, 'ProgramProgress'>;

/** How far the member is in a programme, and what this week still asks for. */
export function ProgramProgressScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  return (
    <ScreenContainer title={translate('ui.train.programProgress.title')} onBack={navigation.goBack}>
      <QueryView query={programProgressQuery(route.params.programId)} waiting={<PageSpinner belowHeader />}>
        {(progress) => <LoadedProgress progress={progress} navigation={navigation} route={route} />}
      </QueryView>
    </ScreenContainer>
  );
}

type LoadedProgressProps = Props & { progress: ProgramProgress };

function LoadedProgress({ progress, navigation, route }: LoadedProgressProps) {
  const { programId } = route.params;
  const styles = useStyles();
  const translate = useTranslate();
  const { program, weekNumber, completedWorkouts, totalWorkouts } = progress;
  const schedule = progress.schedule ?? [];
  const isCompleted = progress.status === 'completed';
  const { data: plan } = useQuery(currentPlanQuery());
  const coached = new Set(
    plan?.programId === programId ? plan.coachChangedWorkouts?.map(({ id }) => id) : undefined,
  );
  const { accepted, accept } = useInsightAcceptance(programId, weekNumber);
  const insight = accepted === false ? weeklyInsight(progress, clock.now()) : null;
  const openWorkout = (workoutId: string) => navigation.navigate('WorkoutDetail', { workoutId });
  const goOn = () => {
    const next = schedule.find(({ done }) => !done);
    if (next) openWorkout(next.workoutId);
    else navigation.navigate('ProgramDetail', { programId });
  };
  return (
    <>
      <View style={styles.heading}>
        <Heading size="h1">{program.name}</Heading>
        {weekNumber ? (
          <Pill
            tone="accent"
            label={translate('ui.train.programProgress.weekBadge', {
              week: weekNumber,
              total: program.durationWeeks,
            })}
          />
        ) : null}
      </View>
      <View style={styles.ring}>
        <ProgressRing progress={percentDone(progress) / 100} size={150} strokeWidth={10}>
          <Text maxFontSizeMultiplier={1.25} style={styles.percent}>
            {percentDone(progress)}%
          </Text>
          <Text maxFontSizeMultiplier={1.25} style={styles.ringLabel}>
            {translate('ui.train.programProgress.ringCompleted')}
          </Text>
        </ProgressRing>
        <Text style={styles.count}>
          {translate('ui.train.programProgress.workoutsComplete', {
            completed: completedWorkouts,
            total: totalWorkouts,
          })}
        </Text>
      </View>
      <WeekTiles progress={progress} />
      {schedule.length > 0 && (
        <ProgramWeekCard schedule={schedule} coached={coached} onOpenWorkout={openWorkout} />
      )}
      {insight && (
        <InsightCard
          insight={insight}
          onAccept={accept}
          onAdjust={() => navigation.navigate('WorkoutSettings')}
        />
      )}
      {isCompleted ? (
        <Button
          label={translate('ui.train.programProgress.viewCompletion')}
          onPress={() => navigation.replace('ProgramCompletion', { programId })}
        />
      ) : (
        <Button label={translate('ui.train.programProgress.continueProgram')} onPress={goOn} />
      )}
      <StopControl
        request={{ id: programId, name: program.name, completed: isCompleted }}
        onStopped={() => closePage({ navigation, route })}
      />
    </>
  );
}

type StopControlProps = {
  request: Parameters<ReturnType<typeof useStopProgram>['askToStop']>[0];
  onStopped: () => void;
};

function StopControl({ request, onStopped }: StopControlProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { askToStop, coachBlocks, isStopping } = useStopProgram(onStopped);
  const refusal = coachBlocks(request.id);
  if (refusal) return <Text style={styles.refusal}>{refusal}</Text>;
  const label = translate(`ui.train.stopProgram.${request.completed ? 'remove' : 'stop'}`);
  return (
    <PressSurface
      aria-label={label}
      disabled={isStopping}
      onPress={() => askToStop(request)}
      radius={radius.pill}
      pressedOpacity={0.7}
      style={[styles.stop, isStopping && styles.stopping]}
      contentStyle={styles.stopContent}
    >
      <Text style={styles.stopLabel}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heading: { alignItems: 'flex-start', gap: spacing.sm },
    ring: { alignItems: 'center', gap: 12 },
    percent: { fontFamily: fonts.mono, fontSize: 30, lineHeight: 36, color: colors.textPrimary },
    ringLabel: { ...typography.meta, color: colors.textSecondary },
    count: { ...typography.bodySmall, color: colors.textSecondary },
    refusal: { ...typography.bodySmall, color: colors.textMuted, textAlign: 'center' },
    stop: { alignSelf: 'center', minHeight: touch.min },
    stopping: { opacity: 0.5 },
    stopContent: { justifyContent: 'center', paddingHorizontal: spacing.lg },
    stopLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.dangerText },
  }),
);
