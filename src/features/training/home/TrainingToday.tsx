import { StyleSheet, View } from 'react-native';
import { ActivePrograms } from './ActivePrograms';
import { CoachPlanCard } from './CoachPlanCard';
import { GymCard } from './GymCard';
import { LocationSwitch } from './LocationSwitch';
import { QuickStartRow } from './QuickStartRow';
import { TodaysWorkout } from './TodaysWorkout';
import { TrainingTools } from './TrainingTools';

/** Every card asks for what it draws; one that has nothing to show leaves no gap. */
export function TrainingToday({ onBrowse }: { onBrowse: () => void }) {
  return (
    <>
      <LocationSwitch />
      <CoachPlanCard />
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
