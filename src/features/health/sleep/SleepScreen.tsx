import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { type RecoveryTrends, recoveryTrendsQuery } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { SLEEP_NEED_HOURS } from '../../../lib/health/sleepNeed';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { SegmentedControl } from '../../../ui/fields/SegmentedControl';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { QueryView } from '../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { LOADED_DAYS } from './loadedDays';
import { NoSleepCard } from './NoSleepCard';
import { SleepConsistencyCard } from './SleepConsistencyCard';
import { SleepEfficiencyCard } from './SleepEfficiencyCard';
import { SleepNeedCard } from './SleepNeedCard';
import { SleepStagesCard } from './SleepStagesCard';
import type { SleepWindow } from './sleepWindow';
import { withSleep } from './statistics/nights';
import { inPeriod } from './statistics/periods';

export function SleepScreen() {
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const [window, setWindow] = useState<SleepWindow>('7');
  return (
    <RecoverShell
      title={translate('ui.recover.sleep.title')}
      subtitle={translate('ui.recover.sleep.subtitle')}
      onBack={navigation.goBack}
    >
      <SegmentedControl
        options={[
          { value: '7', label: translate('ui.recover.sleep.sevenDays') },
          { value: '30', label: translate('ui.recover.sleep.thirtyDays') },
        ]}
        value={window}
        onChange={setWindow}
      />
      <QueryView
        query={recoveryTrendsQuery(LOADED_DAYS)}
        errorMessage={translate('ui.recover.sleep.loadError')}
        waiting={<SkeletonCard lines={4} />}
      >
        {(trends) => <Nights trends={trends} window={window} />}
      </QueryView>
    </RecoverShell>
  );
}

function Nights({ trends, window }: { trends: RecoveryTrends; window: SleepWindow }) {
  const today = useLocalDate();
  const nights = withSleep(inPeriod(trends.items, Number(window), today));
  if (nights.length === 0) return <NoSleepCard window={window} />;
  return (
    <>
      <SleepNeedCard nights={nights} needHours={trends.sleepNeedHours ?? SLEEP_NEED_HOURS} window={window} />
      <SleepStagesCard items={trends.items} nights={nights} today={today} />
      <SleepEfficiencyCard nights={nights} />
      <SleepConsistencyCard items={trends.items} nights={nights} window={window} today={today} />
    </>
  );
}
