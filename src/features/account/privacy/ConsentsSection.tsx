import { useQuery } from '@tanstack/react-query';
import { type Consent, consentsQuery } from '../../../api/account/consents';
import { sharingQuery } from '../../../api/account/sharing';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { ToggleRow } from '../../../ui/settings/bold/ToggleRow';
import { CONSENT_TEXTS } from './consentTexts';

type ConsentsSectionProps = {
  disabled: boolean;
  onChange: (change: Pick<Consent, 'type' | 'granted'>) => void;
};

export function ConsentsSection({ disabled, onChange }: ConsentsSectionProps) {
  const translate = useTranslate();
  const consents = useQuery(consentsQuery());
  // While the member hasn't chosen, what they log is used for them, but no professional sees it: those need a yes.
  const needsYes = Boolean(useQuery(sharingQuery()).data?.length);
  if (shouldShowError(consents)) return <ErrorState onRetry={consents.refetch} />;
  if (!consents.data) return <PageSpinner />;
  return (
    <GroupCard>
      {consents.data
        // A newer server may know of more.
        .filter(({ type }) => type in CONSENT_TEXTS)
        .map(({ type, granted, updatedAt }) => {
          const description = translate(CONSENT_TEXTS[type].description);
          const isAssumed = type === 'health_data_processing' && !updatedAt;
          return (
            <ToggleRow
              key={type}
              title={translate(CONSENT_TEXTS[type].title)}
              subtitle={
                updatedAt
                  ? translate('ui.more.privacySettings.consentLastUpdated', {
                      description,
                      date: formatDate(updatedAt, dateLocale(), {}),
                    })
                  : translate(
                      `ui.more.privacySettings.${isAssumed ? 'consentAssumed' : 'consentNotYetSet'}`,
                      { description },
                    )
              }
              value={granted || (isAssumed && !needsYes)}
              disabled={disabled}
              onValueChange={(next) => onChange({ type, granted: next })}
            />
          );
        })}
    </GroupCard>
  );
}
