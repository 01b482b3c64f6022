import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon, type IconName } from '../../../ui/Icon';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { useTheme } from '../../../ui/theme/theme';
import { WayRow } from '../WayRow';
import { useWays, type Way } from './useWays';

type Row = { way: Way; icon: IconName; title: TextKey; subtitle: TextKey };

const ROWS: Row[] = [
  {
    way: 'bloodPressure',
    icon: 'heart-pulse',
    title: 'ui.progress.healthspan.bloodPressure',
    subtitle: 'ui.progress.healthspan.bloodPressureSub',
  },
  {
    way: 'vo2max',
    icon: 'activity',
    title: 'ui.progress.healthspan.vo2max',
    subtitle: 'ui.progress.healthspan.vo2maxSub',
  },
  {
    way: 'trends',
    icon: 'line-chart',
    title: 'ui.progress.healthspan.longTermTrends',
    subtitle: 'ui.progress.healthspan.longTermTrendsSub',
  },
  {
    way: 'sleep',
    icon: 'moon',
    title: 'ui.progress.healthspan.sleepHealth',
    subtitle: 'ui.progress.healthspan.sleepHealthSub',
  },
  {
    way: 'recoveryTrends',
    icon: 'trending-up',
    title: 'ui.progress.healthspan.recoveryTrends',
    subtitle: 'ui.progress.healthspan.recoveryTrendsSub',
  },
];

export function ReadingsAndTrends() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const go = useWays();
  return (
    <RowGroup>
      {ROWS.map(({ way, icon, ...texts }) => {
        const title = translate(texts.title);
        const sub = translate(texts.subtitle);
        return (
          <WayRow
            key={way}
            icon={icon}
            title={title}
            subtitle={sub}
            spokenLabel={translate('ui.progress.healthspan.rowA11y', { title, sub })}
            end={<Icon name="chevron-right" size={18} color={colors.textMuted} />}
            onPress={() => go(way)}
          />
        );
      })}
    </RowGroup>
  );
}
