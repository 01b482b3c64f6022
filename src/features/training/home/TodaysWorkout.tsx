import { useQuery } from '@tanstack/react-query';
import { type NextWorkout, nextWorkoutQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useRedrawEachHour } from '../../../ui/time/usePresentHour';
import { useTrainingToday } from '../../suggestions/useTrainingToday';
import { WeekDoneCard } from '../next/WeekDoneCard';
import { PlannedWorkoutCard } from './PlannedWorkoutCard';
import { ResumeCard } from './ResumeCard';

type TodaysWorkoutProps = { onBrowse: () => void };

/** What to train now: to go on with what was begun today, and what the plan has for the day. */
export function TodaysWorkout({ onBrowse }: TodaysWorkoutProps) {
  const translate = useTranslate();
  useRedrawEachHour();
  const { today, toDo, nextWorkoutDay } = useTrainingToday();
  const session = today?.form === 'continue' ? today.session : undefined;
  const { data: next, isError, refetch } = useQuery(nextWorkoutQuery());

  const planned = () => {
    if (next === undefined) {
      if (!isError) return <SkeletonCard lines={4} />;
      return <ErrorState message={translate('ui.train.train.todayLoadError')} onRetry={refetch} />;
    }
    if (hasOther(next, session?.workoutId)) {
      const due = toDo ? 'today' : nextWorkoutDay;
      return <PlannedWorkoutCard plan={next.plan} workout={next.workout} due={due} />;
    }
    if (session) return null;
    if (next?.week && !next.week.finished) return <WeekDoneCard week={next.week} />;
    return (
      <ActionCard
        eyebrow={translate('ui.train.train.todaysWorkout')}
        title={translate('ui.train.train.noWorkoutTitle')}
        text={translate('ui.train.train.noWorkoutBody')}
      >
        <Button size="compact" label={translate('ui.train.train.browsePrograms')} onPress={onBrowse} />
      </ActionCard>
    );
  };

  return (
    <>
      {session && <ResumeCard session={session} />}
      {planned()}
    </>
  );
}

/** The workout that already runs isn't offered a second time. */
const hasOther = (
  next: NextWorkout | null,
  runningId: string | undefined,
): next is NextWorkout & { workout: NonNullable<NextWorkout['workout']> } =>
  next?.workout != null && next.workout.id !== runningId;
