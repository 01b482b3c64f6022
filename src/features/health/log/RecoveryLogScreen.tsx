import { useQuery } from '@tanstack/react-query';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { recoveryHistoryQuery } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { DayLogCard } from './DayLogCard';
import { LogHistory } from './LogHistory';
import { MindfulnessCard } from './MindfulnessCard';

/** What no device knows, and everything for members without one. The forms are there in any state. */
export function RecoveryLogScreen() {
  const translate = useTranslate();
  useLocalDate();
  const history = useQuery(recoveryHistoryQuery());
  const failed = shouldShowError(history);
  return (
    <ScreenContainer
      title={translate('recover.title')}
      // In the header, since the forms must not move under the finger when it goes.
      right={history.isPending && <PageSpinner />}
    >
      {failed && <ErrorState onRetry={history.refetch} />}
      <DayLogCard />
      <MindfulnessCard />
      {!failed && history.data && <LogHistory history={history.data} />}
    </ScreenContainer>
  );
}
