import { View } from 'react-native';
import type { Healthspan } from '../../../../api/progress/healthspan';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Pill } from '../../../../ui/cards/Pill';
import { Text } from '../../../../ui/text/Text';
import { EstimateCard } from './EstimateCard';
import { RISK_BANDS } from './riskBands';
import { useResultStyles } from './useResultStyles';

type RiskCardProps = Pick<Healthspan, 'risk' | 'sex'> & { hasAdvice: boolean };

export function RiskCard({ risk, sex, hasAdvice }: RiskCardProps) {
  const styles = useResultStyles();
  const translate = useTranslate();
  const { status, riskPct, band, diabetesNotIncluded, missing } = risk;
  const shownBand = band && RISK_BANDS[band];
  return (
    <EstimateCard
      status={status}
      missing={missing}
      sex={sex}
      outOfRangeText="ui.progress.healthspan.riskOutOfRange"
      missingText="ui.progress.healthspan.riskMissing"
    >
      {status === 'ready' && riskPct !== null && band && (
        <>
          <View style={styles.row}>
            <Text style={styles.figure}>{riskPct}%</Text>
            {shownBand && (
              <Pill
                label={translate('ui.progress.healthspan.whoBand', { band: translate(shownBand.label) })}
                tone={shownBand.tone}
              />
            )}
          </View>
          <Text style={styles.body}>{translate('ui.progress.healthspan.riskBody')}</Text>
          {diabetesNotIncluded && (
            <Text style={styles.warning}>{translate('ui.progress.healthspan.riskDiabetesNote')}</Text>
          )}
          {hasAdvice && <Text style={styles.body}>{translate('ui.progress.healthspan.advice')}</Text>}
        </>
      )}
    </EstimateCard>
  );
}
