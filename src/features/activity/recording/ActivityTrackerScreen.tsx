import { useFocusEffect } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useRef } from 'react';
import type { FlatList } from 'react-native';
import { ACTIVITIES_KEY, type Activity } from '../../../api/activity/activities';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { speechAvailable } from '../../../platform/speech';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { BroughtIntoView } from '../../../ui/screen/BroughtIntoView';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useTheme } from '../../../ui/theme/theme';
import { ActivityHistory } from '../history/ActivityHistory';
import { KIND_TEXTS } from '../kindTexts';
import { AudioCoachingRow } from './AudioCoachingRow';
import { ControlBar } from './ControlBar';
import { FinishingCard } from './FinishingCard';
import { HeartRateStrip } from './HeartRateStrip';
import { LiveFigures } from './LiveFigures';
import { LiveRoute } from './LiveRoute';
import { SessionLinks } from './SessionLinks';
import { SplitList } from './SplitList';
import { TrackerNotices } from './TrackerNotices';
import { useCompanion } from './useCompanion';
import { useNewRecording, useRecording } from './useRecording';
import { useRecordingGuard } from './useRecordingGuard';

/** Every return brings in what was saved or deleted elsewhere. */
const useFreshActivities = () => {
  const cache = useQueryClient();
  useFocusEffect(
    useCallback(() => {
      // A screen that opens is already asking.
      cache.invalidateQueries({ queryKey: ACTIVITIES_KEY }, { cancelRefetch: false });
    }, [cache]),
  );
};

/** Records a run or a ride. The recording ends with the screen, and only going back closes it before its end. */
export function ActivityTrackerScreen({
  navigation,
  route,
}: NativeStackScreenProps<TrainRoutes, 'ActivityTracker'>) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const recording = useNewRecording(route.params.kind);
  const { kind } = recording;
  const phase = useRecording(recording, (state) => state.phase);
  const mode = useRecording(recording, (state) => state.mode);
  useRecordingGuard(navigation, recording);
  useCompanion(recording);
  useFreshActivities();

  const isRecording = phase !== 'idle';
  useKeepScreenOpen(isRecording);

  const list = useRef<FlatList<Activity>>(null);
  const isTrackedRun = kind === 'run' && mode === 'gps';
  const openSettings = () => navigation.navigate('WorkoutSettings');
  return (
    <ScreenContainer
      title={translate(KIND_TEXTS[kind].title)}
      onBack={navigation.goBack}
      right={
        <HeaderIconButton
          icon="settings"
          iconColor={kind === 'run' ? colors.cyan : undefined}
          label={translate('ui.train.activityTracker.openPreferences')}
          onPress={openSettings}
        />
      }
      scroll={false}
    >
      <ActivityHistory kind={kind} list={list}>
        <LiveRoute recording={recording} />
        <TrackerNotices recording={recording} />
        <LiveFigures recording={recording} />
        <HeartRateStrip />
        {isTrackedRun && isRecording && <SplitList recording={recording} />}
        {isTrackedRun && speechAvailable && <AudioCoachingRow onPress={openSettings} />}
        {phase === 'finishing' && (
          <BroughtIntoView list={list}>
            <FinishingCard recording={recording} />
          </BroughtIntoView>
        )}
        {(phase === 'running' || phase === 'paused') && <SessionLinks recording={recording} />}
      </ActivityHistory>
      {phase !== 'finishing' && <ControlBar recording={recording} />}
    </ScreenContainer>
  );
}
