import { View } from 'react-native';
import type { Healthspan, HeartDriver } from '../../../../api/progress/healthspan';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Pill } from '../../../../ui/cards/Pill';
import { Text } from '../../../../ui/text/Text';
import { EstimateCard } from './EstimateCard';
import { FactLine } from './FactLine';
import { useResultStyles } from './useResultStyles';
import { WayLinks } from './WayLinks';

type HeartAgeCardProps = Pick<Healthspan, 'heart' | 'sex'> & { hasAdvice: boolean };

const DRIVERS: Partial<Record<HeartDriver, TextKey>> = {
  blood_pressure: 'ui.progress.healthspan.driverBloodPressure',
  bp_medication: 'ui.progress.healthspan.driverBpMedication',
  bmi: 'ui.progress.healthspan.driverBmi',
  smoking: 'ui.progress.healthspan.smoking',
  diabetes: 'ui.progress.healthspan.diabetes',
};

export function HeartAgeCard({ heart, sex, hasAdvice }: HeartAgeCardProps) {
  const styles = useResultStyles();
  const translate = useTranslate();
  const { status, heartAge, drivers, inputs, missing } = heart;
  return (
    <EstimateCard
      status={status}
      missing={missing}
      sex={sex}
      outOfRangeText="ui.progress.healthspan.heartOutOfRange"
      missingText="ui.progress.healthspan.heartMissing"
    >
      {status === 'ready' && heartAge !== null && (
        <>
          <Text style={styles.body}>
            {translate('ui.progress.healthspan.heartAgeBody', { age: heartAge })}
          </Text>
          {drivers.length > 0 && (
            <View style={styles.row}>
              {drivers.map((driver) => {
                const label = DRIVERS[driver];
                return label && <Pill key={driver} label={translate(label)} tone="warning" />;
              })}
            </View>
          )}
          {hasAdvice && <Text style={styles.body}>{translate('ui.progress.healthspan.advice')}</Text>}
          <Inputs inputs={inputs} />
          <WayLinks
            links={[
              ['bloodPressure', 'ui.progress.healthspan.addBloodPressure'],
              ['answers', 'ui.progress.healthspan.answers'],
            ]}
          />
        </>
      )}
    </EstimateCard>
  );
}

function Inputs({ inputs }: Pick<Healthspan['heart'], 'inputs'>) {
  const styles = useResultStyles();
  const translate = useTranslate();
  const { systolic, diastolic, bpReadings, bmi, smoker, bpTreated, diabetes } = inputs;
  const pressure =
    bpReadings > 1
      ? translate('ui.progress.healthspan.bpAverage', { systolic, diastolic, n: bpReadings })
      : `${systolic}/${diastolic}`;
  const yesOrNo = (flag: boolean) =>
    translate(flag ? 'ui.progress.healthspan.yes' : 'ui.progress.healthspan.no');
  return (
    <View style={styles.facts}>
      <FactLine
        label={translate('ui.progress.healthspan.bloodPressure')}
        value={systolic === null ? '—' : pressure}
      />
      <FactLine label={translate('ui.progress.healthspan.bmi')} value={String(bmi ?? '—')} />
      <FactLine label={translate('ui.progress.healthspan.smoking')} value={yesOrNo(smoker)} />
      <FactLine label={translate('ui.progress.healthspan.bpMedicine')} value={yesOrNo(bpTreated)} />
      <FactLine label={translate('ui.progress.healthspan.diabetes')} value={yesOrNo(diabetes)} />
    </View>
  );
}
