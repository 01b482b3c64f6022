import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { exitTaskToHome } from '../../../../../navigation/focusedTasks';
import type { RecoverRoutes } from '../../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../../navigation/useKeepScreenOpen';
import { getRoutine } from '../../content/getRoutine';
import type { GuidedRoutine } from '../../content/guidedRoutine';
import { RoutineNotFound } from '../../RoutineNotFound';
import { PlayerControls } from '../PlayerControls';
import { usePauseWhenLeft } from '../usePauseWhenLeft';
import { MindfulSession } from './MindfulSession';
import { SessionComplete } from './SessionComplete';
import { StepSession } from './StepSession';
import { useGuidedSession } from './useGuidedSession';

type ScreenProps = NativeStackScreenProps<RecoverRoutes, 'GuidedSession'>;

export function GuidedSessionScreen({ navigation, route }: ScreenProps) {
  const { routineId } = route.params;
  const routine = getRoutine(routineId);
  if (!routine) return <RoutineNotFound of="guidedSession" />;
  return <RunningSession routine={routine} navigation={navigation} />;
}

type RunningSessionProps = { routine: GuidedRoutine; navigation: ScreenProps['navigation'] };

function RunningSession({ routine, navigation }: RunningSessionProps) {
  const session = useGuidedSession(routine);
  usePauseWhenLeft(session);
  useKeepScreenOpen(!session.isDone);
  const [ending, setEnding] = useState(false);
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else exitTaskToHome(navigation, 'RecoverHub');
  };

  if (session.isDone) {
    return (
      <SessionComplete
        routine={routine}
        session={session}
        onDone={leave}
        onLibrary={() => navigation.popTo('YogaLibrary')}
      />
    );
  }
  const controls = (
    <PlayerControls
      player="guidedSession"
      progress={session.progress}
      paused={session.paused}
      onPause={session.togglePause}
      ending={ending}
      onEnding={setEnding}
      onEnd={(withLog) => {
        session.end(withLog);
        leave();
      }}
    />
  );
  if (routine.kind === 'mindful') {
    const back = () => (session.progress.now().elapsed > 0 ? setEnding(true) : leave());
    return <MindfulSession routine={routine} session={session} controls={controls} onBack={back} />;
  }
  return (
    <StepSession routine={routine} session={session} controls={controls} onBack={() => setEnding(true)} />
  );
}
