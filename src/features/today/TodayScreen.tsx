import { useNavigation } from '@react-navigation/native';
import { useIsRestoring } from '@tanstack/react-query';
import { memo, useDeferredValue } from 'react';
import { openInTab } from '../../navigation/openInTab';
import { LateCards } from '../../ui/screen/LateCards';
import { useOffline } from '../../ui/screen/useOffline';
import { useRedrawEachHour } from '../../ui/time/usePresentHour';
import { TodayWidgetSync } from '../../widget/TodayWidgetSync';
import { useRecoverProfilePhoto } from '../account/photo/useRecoverProfilePhoto';
import { PlanProposalCard } from '../coaching/coached-plan/PlanProposalCard';
import { CycleTodayLine } from '../cycle/CycleTodayLine';
import { useRecoverProgressPhoto } from '../progress/photos/useRecoverProgressPhoto';
import { WeekPlanButton } from '../training/week/WeekPlanButton';
import { ComingUpSessionCard } from './cards/ComingUpSessionCard';
import { DailyRemindersCard } from './cards/DailyRemindersCard';
import { DailyReviewPromptCard } from './cards/DailyReviewPromptCard';
import { LighterWeekCard } from './cards/LighterWeekCard';
import { MyGymCard } from './cards/MyGymCard';
import { NextMealCard } from './cards/NextMealCard';
import { RecoveryContextCard } from './cards/RecoveryContextCard';
import { SetupChecklistCard } from './cards/SetupChecklistCard';
import { StrengthHighlightCard } from './cards/StrengthHighlightCard';
import { LaterTodayCard } from './later/LaterTodayCard';
import { NextActionCard } from './next/NextActionCard';
import { useIsFirstLoad } from './next/useNextAction';
import { OfflineToday } from './offline/OfflineToday';
import { TodayHeader } from './TodayHeader';
import { TodayLoadingView } from './TodayLoadingView';
import { TodayShell } from './TodayShell';
import { useAskAhead } from './useAskAhead';

/** What the member opens every morning. The home screen learns of it from here, whatever view there is. */
export const TodayScreen = () => {
  const isDrawn = useDeferredValue(!useIsRestoring(), false);
  return (
    <>
      <Today />
      {isDrawn && <TodayWidgetSync />}
    </>
  );
};

/**
 * The next thing to do, with or without a network. Every card asks for what it draws and decides by itself whether it
 * shows; one that doesn't leaves no gap.
 */
function Today() {
  const offline = useOffline();
  const isRestoring = useIsRestoring();
  const isFirstLoad = useIsFirstLoad();
  useAskAhead();
  useRecoverProfilePhoto();
  useRecoverProgressPhoto();

  // Until the saved answers are read, they would count as missing.
  if (offline && !isRestoring) return <OfflineToday />;
  if (isFirstLoad) return <TodayLoadingView />;
  return (
    <TodayShell>
      <DayCards />
    </TodayShell>
  );
}

/** The next action comes first, and then what stands around it. A workout that begins doesn't draw all of it again. */
const DayCards = memo(function DayCards() {
  useRedrawEachHour();
  return (
    <>
      <TodayHeader />
      <LateCards>
        <AboveTheAction />
        <WeekPlanButton />
      </LateCards>
      <NextActionCard />
      <BelowTheAction />
    </>
  );
});

function AboveTheAction() {
  const { dispatch } = useNavigation();
  const isActionDrawn = useDeferredValue(true, false);
  if (!isActionDrawn) return null;
  return (
    <>
      <PlanProposalCard
        onViewProgramme={(programId) => dispatch(openInTab('Train', 'ProgramDetail', { programId }))}
      />
      <SetupChecklistCard />
      <DailyReviewPromptCard />
      <LighterWeekCard />
      <StrengthHighlightCard />
    </>
  );
}

function BelowTheAction() {
  const { dispatch } = useNavigation();
  const isActionDrawn = useDeferredValue(true, false);
  if (!isActionDrawn) return null;
  return (
    <>
      <MyGymCard />
      <DailyRemindersCard />
      <CycleTodayLine onOpen={() => dispatch(openInTab('Recover', 'Cycle'))} />
      <ComingUpSessionCard />
      <NextMealCard />
      <RecoveryContextCard />
      <LaterTodayCard />
    </>
  );
}
