import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { exitTaskToHome } from '../../../../../navigation/focusedTasks';
import type { RecoverRoutes } from '../../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../../navigation/useKeepScreenOpen';
import { usePauseWhenLeft } from '../usePauseWhenLeft';
import { BreathingDone } from './BreathingDone';
import { BreathingRun } from './BreathingRun';
import { BreathingSetup } from './BreathingSetup';
import { useBreathing } from './useBreathing';

export function GuidedBreathingScreen({
  navigation,
  route,
}: NativeStackScreenProps<RecoverRoutes, 'GuidedBreathing'>) {
  const { patternId, autoStart = false } = route.params ?? {};
  const breathing = useBreathing(patternId, autoStart);
  usePauseWhenLeft(breathing);
  useKeepScreenOpen(breathing.mode === 'running');
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else exitTaskToHome(navigation, 'RecoverHub');
  };
  switch (breathing.mode) {
    case 'setup':
      return <BreathingSetup breathing={breathing} onBack={leave} />;
    case 'running':
      return <BreathingRun breathing={breathing} onLeave={leave} />;
    case 'done':
      return <BreathingDone breathing={breathing} onDone={leave} />;
  }
}
