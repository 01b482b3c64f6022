import { StyleSheet, View } from 'react-native';
import { LateCards } from '../../../ui/screen/LateCards';
import { PlanProposalCard } from '../../coaching/coached-plan/PlanProposalCard';
import { ActivePrograms } from './ActivePrograms';
import { CoachPlanCard } from './CoachPlanCard';
import { GymCard } from './GymCard';
import { LocationSwitch } from './LocationSwitch';
import { QuickStartRow } from './QuickStartRow';
import { SuggestionCard } from './SuggestionCard';
import { TodaysWorkout } from './TodaysWorkout';
import { TrainingTools } from './TrainingTools';

type TrainingTodayProps = { onOpenProgram: (programId: string) => void; onBrowse: () => void };

/** Every card asks for what it draws; one that has nothing to show leaves no gap. */
export function TrainingToday({ onOpenProgram, onBrowse }: TrainingTodayProps) {
  return (
    <>
      <LateCards>
        <PlanProposalCard onViewProgramme={onOpenProgram} />
        <LocationSwitch />
        <CoachPlanCard />
        <SuggestionCard />
      </LateCards>
      <TodaysWorkout onBrowse={onBrowse} />
      <GymCard />
      <QuickStartRow />
      <ActivePrograms />
      <TrainingTools />
      <View style={styles.foot} />
    </>
  );
}

// The last tools can be scrolled out from under the floating button.
const styles = StyleSheet.create({ foot: { height: 64 } });
