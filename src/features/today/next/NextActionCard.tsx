import { useNavigation } from '@react-navigation/native';
import { trainingDaysText } from '../../../api/trainingToday';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { NextWorkoutCard } from '../../training/next/NextWorkoutCard';
import { WeekDoneCard } from '../../training/next/WeekDoneCard';
import { completedSummary, setsSoFar } from '../../training/next/workoutTexts';
import { SavedPlanNote } from './SavedPlanNote';
import { useNextAction } from './useNextAction';

/** The centre of the screen: the one next thing to do about training. */
export function NextActionCard() {
  const { action, trainingDays, oldSince, retry } = useNextAction();
  return (
    <>
      <ActionForm action={action} trainingDays={trainingDays} onRetry={retry} />
      {oldSince !== null && <SavedPlanNote savedAt={oldSince} onRetry={retry} />}
    </>
  );
}

type ActionFormProps = Pick<ReturnType<typeof useNextAction>, 'action' | 'trainingDays'> & {
  onRetry: () => void;
};

function ActionForm({ action, trainingDays, onRetry }: ActionFormProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { dispatch } = useNavigation();

  switch (action?.form) {
    case undefined:
      return null;

    case 'loading':
      return <SkeletonCard lines={3} />;

    case 'error':
      return <ErrorState message={translate('ui.today.today.planLoadError')} onRetry={onRetry} />;

    case 'continue': {
      const { id: sessionId, workoutId, workoutName } = action.session;
      return (
        <ActionCard
          highlighted
          eyebrow={translate('ui.today.today.nextActionContinue')}
          title={workoutName}
          text={setsSoFar(action.session)}
        >
          <Button
            size="compact"
            label={translate('ui.today.today.resumeSession')}
            onPress={() => dispatch(openInTab('Train', 'ActiveWorkout', { workoutId, sessionId }))}
          />
        </ActionCard>
      );
    }

    case 'completed':
      return (
        <ActionCard
          eyebrow={translate('ui.today.today.workoutCompleted')}
          eyebrowColor={colors.successText}
          title={action.session.workoutName}
          text={completedSummary(action.session, units)}
        >
          <TextLink
            label={translate('ui.today.today.viewHistory')}
            spokenLabel={translate('ui.today.today.viewHistoryA11y')}
            onPress={() => dispatch(openInTab('Train', 'WorkoutHistory'))}
          />
        </ActionCard>
      );

    case 'coachRest':
      return (
        <ActionCard
          eyebrow={translate('ui.today.today.restDay')}
          title={action.day.name || translate('ui.train.weekPlan.restDay')}
          text={action.day.note}
          note={translate('ui.train.weekPlan.restFromCoach')}
        />
      );

    case 'weekDone':
      return <WeekDoneCard week={action.week} />;

    case 'dayOff': {
      const { workout } = action;
      return (
        <ActionCard
          eyebrow={translate('ui.today.today.restDay')}
          title={translate('ui.today.today.noWorkoutToday')}
          text={translate('ui.today.today.restDayBody', { days: trainingDaysText(trainingDays) })}
        >
          <TextLink
            label={translate('ui.today.today.gentleYoga')}
            spokenLabel={translate('ui.today.today.gentleYogaA11y')}
            onPress={() => dispatch(openInTab('Recover', 'YogaLibrary'))}
          />
          {workout && (
            <TextLink
              label={translate('ui.today.today.trainAnyway')}
              spokenLabel={translate('ui.today.today.trainAnywayA11y', { name: workout.name })}
              onPress={() => dispatch(openInTab('Train', 'WorkoutDetail', { workoutId: workout.id }))}
            />
          )}
        </ActionCard>
      );
    }

    case 'workout':
      return <NextWorkoutCard plan={action.plan} workout={action.workout} />;

    case 'programmeComplete':
      return (
        <ActionCard
          title={translate('ui.today.today.planComplete')}
          text={translate('ui.today.today.planCompleteBody', { program: action.programName })}
        >
          <TextLink
            label={translate('ui.train.train.browsePrograms')}
            onPress={() => dispatch(openInTab('Train', 'ProgramsMarketplace'))}
          />
        </ActionCard>
      );
  }
}
