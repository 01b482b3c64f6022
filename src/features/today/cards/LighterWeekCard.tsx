import { useTranslate } from '../../../i18n/useTranslate';
import { shortDay } from '../../../lib/dates/shortDay';
import { ActionCard } from '../../../ui/cards/ActionCard';
import { useLightWeek } from '../../suggestions/useLightWeek';

export function LighterWeekCard() {
  const translate = useTranslate();
  const week = useLightWeek();
  if (!week) return null;
  return (
    <ActionCard
      eyebrow={translate('ui.today.today.lighterWeekEyebrow')}
      title={translate('ui.today.today.lighterWeekTitle')}
      text={translate('ui.today.today.lighterWeekBody', {
        start: shortDay(week.start),
        end: shortDay(week.end),
      })}
    />
  );
}
