import { useTranslate } from '../../i18n/useTranslate';
import { BRAND_NAME } from '../../lib/brand';
import { InfoCard } from '../../ui/cards/InfoCard';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';

export function NotAvailablePage({ onBack }: { onBack: () => void }) {
  const translate = useTranslate();
  return (
    <ScreenContainer
      title={translate('ui.recover.aiCoach.headerTitle', { brand: BRAND_NAME })}
      onBack={onBack}
      backLabel={translate('ui.recover.aiCoach.back')}
    >
      <InfoCard
        title={translate('ui.recover.aiCoach.notAvailableTitle')}
        body={translate('ui.recover.aiCoach.notAvailableBody')}
      />
    </ScreenContainer>
  );
}
