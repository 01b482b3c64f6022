import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { LateCards } from '../../../ui/screen/LateCards';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { PlanProposalCard } from '../../coaching/coached-plan/PlanProposalCard';
import { QuveraProgramsSection } from '../programs/QuveraProgramsSection';
import { AiCoachFab } from './AiCoachFab';
import { TabPills } from './TabPills';
import { TrainingToday } from './TrainingToday';

type TrainScreenProps = Pick<
  NativeStackScreenProps<TrainRoutes, 'TrainDashboard' | 'ProgramsMarketplace'>,
  'navigation'
> & { initialTab?: 'today' | 'programs' };

/** Where a member's training begins each day, and where they look for another programme. */
export function TrainScreen({ navigation, initialTab = 'today' }: TrainScreenProps) {
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const [tab, setTab] = useState(initialTab);
  const openProgram = (programId: string) => navigation.navigate('ProgramDetail', { programId });
  const pills = [
    {
      label: translate('ui.train.train.tabToday'),
      selected: tab === 'today',
      onPress: () => setTab('today'),
    },
    {
      label: translate('ui.train.train.tabPrograms'),
      selected: tab === 'programs',
      onPress: () => setTab('programs'),
    },
    { label: translate('ui.train.train.tabHistory'), onPress: () => navigation.navigate('WorkoutHistory') },
    {
      label: translate('ui.train.train.toolExerciseLibrary'),
      onPress: () => navigation.navigate('ExerciseLibrary'),
    },
    {
      label: translate('ui.train.train.toolRunning'),
      onPress: () => navigation.navigate('ActivityTracker', { kind: 'run' }),
    },
    {
      label: translate('ui.train.train.toolCycling'),
      onPress: () => navigation.navigate('ActivityTracker', { kind: 'ride' }),
    },
  ];
  return (
    <View style={screenFrame.room}>
      <ScreenContainer
        steady
        title={translate('ui.train.train.title')}
        right={
          <HeaderIconButton
            icon="sliders"
            label={translate('ui.train.train.settingsA11y')}
            onPress={() => navigation.navigate('WorkoutSettings')}
          />
        }
      >
        <TabPills pills={pills} />
        {tab === 'today' ? (
          <TrainingToday onOpenProgram={openProgram} onBrowse={() => setTab('programs')} />
        ) : (
          <>
            <LateCards>
              <PlanProposalCard onViewProgramme={openProgram} />
            </LateCards>
            <QuveraProgramsSection onOpenProgram={openProgram} />
          </>
        )}
      </ScreenContainer>
      <AiCoachFab />
    </View>
  );
}
