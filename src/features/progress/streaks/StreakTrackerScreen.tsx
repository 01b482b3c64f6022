import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type ProgressStreaks, streaksQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { r1Flags } from '../../../lib/releaseFlags';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { countByDate } from './activeDays';
import { HistoryCard } from './HistoryCard';
import { MonthCard } from './MonthCard';
import { StreakCards } from './StreakCards';

/** The days on which the member has logged anything, quietly. */
export function StreakTrackerScreen() {
  const translate = useTranslate();
  const answer = useQuery(streaksQuery());
  const failed = shouldShowError(answer);
  const data = failed ? undefined : answer.data;
  return (
    <ScreenContainer
      eyebrow={BRAND_NAME}
      title={translate('ui.more.streakTracker.title')}
      subtitle={data && translate('ui.more.streakTracker.subtitle')}
    >
      {data ? <ActiveDays streaks={data} /> : <WaitingState failed={failed} onRetry={answer.refetch} />}
    </ScreenContainer>
  );
}

function ActiveDays({ streaks }: { streaks: ProgressStreaks }) {
  const counts = useMemo(() => countByDate(streaks), [streaks]);
  return (
    <>
      <MonthCard counts={counts} />
      <HistoryCard counts={counts} />
      {r1Flags.GAMIFICATION_ENABLED && <StreakCards {...streaks} />}
    </>
  );
}
