import { View } from 'react-native';
import type { Healthspan } from '../../../../api/progress/healthspan';
import { useTranslate } from '../../../../i18n/useTranslate';
import { dateInWords } from '../../../../lib/dates/dateInWords';
import { localDateString } from '../../../../lib/dates/localDate';
import { SentenceWithPart } from '../../../../ui/text/SentenceWithPart';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { EstimateCard } from './EstimateCard';
import { FactLine } from './FactLine';
import { useResultStyles } from './useResultStyles';
import { WayLinks } from './WayLinks';

type Fitness = Healthspan['fitness'];
type FitnessCardProps = { fitness: Fitness; sex: string | null };

export function FitnessCard({ fitness, sex }: FitnessCardProps) {
  const { status, vo2max, missing } = fitness;
  return (
    <EstimateCard
      status={status}
      missing={missing}
      sex={sex}
      outOfRangeText="ui.progress.healthspan.fitnessOutOfRange"
      missingText="ui.progress.healthspan.fitnessMissing"
    >
      {status === 'ready' && vo2max !== null && (
        <>
          <Comparison fitness={fitness} sex={sex} />
          {fitness.vo2Source === 'estimated' ? (
            <Inputs inputs={fitness.inputs} />
          ) : (
            <Measured fitness={fitness} />
          )}
          <WayLinks
            links={[
              ['vo2max', 'ui.progress.healthspan.addVo2Reading'],
              ['answers', 'ui.progress.healthspan.activityAnswers'],
            ]}
          />
        </>
      )}
    </EstimateCard>
  );
}

const BEYOND = { under: 'ui.progress.healthspan.under20', over: 'ui.progress.healthspan.over90' } as const;

/** Whose average the member's VO₂max is. */
function Comparison({ fitness: { vo2max, vo2Source, fitnessAge, bound }, sex }: FitnessCardProps) {
  const styles = useResultStyles();
  const translate = useTranslate();
  const source = translate(
    vo2Source === 'measured'
      ? 'ui.progress.healthspan.fromYourReading'
      : 'ui.progress.healthspan.estimatedParen',
  );
  const age = bound ? translate(BEYOND[bound]) : fitnessAge;
  const value = `${vo2max} mL/kg/min`;
  return (
    <SentenceWithPart style={styles.body} part={value} partStyle={styles.strong}>
      {translate(
        sex === 'female' ? 'ui.progress.healthspan.vo2AverageWoman' : 'ui.progress.healthspan.vo2AverageMan',
        { vo2max: value, source, age },
      )}
    </SentenceWithPart>
  );
}

function Inputs({ inputs: { waistCm, restingHr, paIndex } }: Pick<Fitness, 'inputs'>) {
  const styles = useResultStyles();
  const translate = useTranslate();
  const { len, lenUnit } = useMeasureUnits();
  return (
    <View style={styles.facts}>
      <FactLine
        label={translate('ui.progress.healthspan.waist')}
        value={waistCm === null ? '—' : `${len(waistCm)} ${lenUnit}`}
      />
      <FactLine
        label={translate('ui.progress.healthspan.restingHeartRate')}
        value={restingHr === null ? '—' : `${restingHr} bpm`}
      />
      <FactLine
        label={translate('ui.progress.healthspan.activityScore')}
        value={
          paIndex === null ? '—' : translate('ui.progress.healthspan.activityScoreValue', { value: paIndex })
        }
      />
    </View>
  );
}

function Measured({ fitness: { vo2At } }: { fitness: Fitness }) {
  const translate = useTranslate();
  const date = { day: 'numeric', month: 'short', year: 'numeric' } as const;
  return (
    <FactLine
      label={translate('ui.progress.healthspan.measured')}
      value={vo2At ? dateInWords(localDateString(vo2At), date, 'en-GB') : '—'}
    />
  );
}
