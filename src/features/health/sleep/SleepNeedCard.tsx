import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { Fact, Facts } from '../cards/Facts';
import { SleepBars } from './charts/SleepBars';
import { SleepCard } from './SleepCard';
import { axisLabel, type SleepWindow } from './sleepWindow';
import { hm } from './statistics/durations';
import { sleepVsNeed } from './statistics/nights';

type SleepNeedCardProps = {
  nights: (RecoveryTrendItem & { sleepHours: number })[];
  needHours: number;
  window: SleepWindow;
};

export function SleepNeedCard({ nights, needHours, window }: SleepNeedCardProps) {
  const translate = useTranslate();
  const width = useChartWidth();
  const summary = sleepVsNeed(nights, needHours);
  return (
    <SleepCard
      title={translate('ui.recover.sleep.sleepVsNeed')}
      note={translate('ui.recover.sleep.needExplainer', { need: needHours })}
    >
      {summary && (
        <Facts>
          <Fact label={translate('ui.recover.sleep.averageAsleep')} value={hm(summary.avgHours * 60)} />
          <Fact
            label={translate('ui.recover.sleep.needMet')}
            value={translate('ui.recover.sleep.metOfNights', {
              met: summary.metNights,
              nights: summary.nights,
            })}
          />
          <Fact
            label={translate(window === '7' ? 'ui.recover.sleep.sleepDebt' : 'ui.recover.sleep.shortInTotal')}
            value={summary.debtMin === 0 ? translate('ui.recover.sleep.none') : hm(summary.debtMin)}
          />
        </Facts>
      )}
      <SleepBars
        nights={nights.map(({ date, sleepHours }, index) => ({
          label: axisLabel(date, index, window),
          hours: sleepHours,
        }))}
        needHours={needHours}
        width={width}
      />
    </SleepCard>
  );
}
