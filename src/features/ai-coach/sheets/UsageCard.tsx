import { useQuery } from '@tanstack/react-query';
import { aiCoachUsageQuery } from '../../../api/ai-coach/aiCoach';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { InfoCard } from '../../../ui/cards/InfoCard';

export function UsageCard() {
  const translate = useTranslate();
  const { data: usage, isPending } = useQuery(aiCoachUsageQuery());
  const resetsAt =
    usage &&
    formatDate(usage.resetsAt, dateLocale(), { weekday: 'short', hour: 'numeric', minute: '2-digit' });
  return (
    <InfoCard
      tone="ai"
      title={translate('ui.recover.aiCoach.todaysUsage')}
      body={
        usage && resetsAt
          ? translate('ui.recover.aiCoach.usageBody', { used: usage.used, limit: usage.limit, resetsAt })
          : translate(isPending ? 'ui.components.skeleton.loading' : 'ui.recover.aiCoach.usageError')
      }
    />
  );
}
