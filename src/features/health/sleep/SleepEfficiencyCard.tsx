import type { RecoveryTrendItem } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { meanOf } from '../../../lib/meanOf';
import { LineChart } from '../../../ui/charts/LineChart';
import { useChartWidth } from '../../../ui/charts/useChartWidth';
import { useTheme } from '../../../ui/theme/theme';
import { nightInWords } from './nightLabel';
import { SleepCard } from './SleepCard';
import { efficiencyPct } from './statistics/nights';

export function SleepEfficiencyCard({ nights }: { nights: RecoveryTrendItem[] }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const width = useChartWidth();
  const points = nights.flatMap((night) => {
    const value = efficiencyPct(night);
    return value === null
      ? []
      : [{ label: nightInWords(night.date, { day: 'numeric', month: 'short' }), value }];
  });
  return (
    <SleepCard
      title={translate('ui.recover.sleep.sleepEfficiency')}
      figure={points.length ? `${Math.round(meanOf(points.map(({ value }) => value)))}%` : '—'}
      note={
        points.length
          ? translate('ui.recover.sleep.efficiencyAveraged', { count: points.length })
          : translate('ui.recover.sleep.efficiencyHint')
      }
    >
      {points.length > 1 && (
        <LineChart
          data={points}
          width={width}
          height={130}
          color={colors.cyan}
          fromZero={false}
          accessibilityLabel={translate('ui.recover.sleep.efficiencyChartA11y')}
        />
      )}
    </SleepCard>
  );
}
