import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { ProgressRoutes } from '../../../../navigation/tabRoutes';
import { useOpenedAgain } from '../../../../navigation/useOpenedAgain';
import { SegmentedControl } from '../../../../ui/fields/SegmentedControl';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../../ui/screen/SectionHeader';
import { ReadingCard } from './ReadingCard';
import { ReadingList } from './ReadingList';

type HealthReadingsScreenProps = NativeStackScreenProps<ProgressRoutes, 'HealthReadings'>;

/** What the member has measured, by hand or with a device, and the next one. */
export function HealthReadingsScreen({ navigation, route }: HealthReadingsScreenProps) {
  const translate = useTranslate();
  const [kind, setKind] = useState(route.params?.kind ?? 'blood_pressure');
  useOpenedAgain(route.params, ({ kind: wanted }) => {
    if (wanted) setKind(wanted);
  });
  return (
    <ScreenContainer
      title={translate('ui.progress.healthReadings.title')}
      subtitle={translate('ui.progress.healthReadings.subtitle')}
      onBack={navigation.goBack}
    >
      <SegmentedControl
        options={[
          { value: 'blood_pressure', label: translate('ui.progress.healthReadings.bloodPressure') },
          { value: 'vo2max', label: translate('ui.progress.healthReadings.vo2max') },
        ]}
        value={kind}
        onChange={setKind}
      />
      <ReadingCard kind={kind} />
      <SectionHeader title={translate('ui.progress.healthReadings.recent')} />
      <ReadingList kind={kind} />
    </ScreenContainer>
  );
}
