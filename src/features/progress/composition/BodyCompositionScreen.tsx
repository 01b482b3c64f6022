import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type BodyCompositionReport, bodyCompositionQuery } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useProgressNavigation } from '../progressNavigation';
import { WayRow } from '../WayRow';
import { compositionDate } from './compositionDate';
import { lastUpdated, metricsOf, missingInputs } from './compositionFacts';
import { MetricRow } from './MetricRow';
import { SourceCard } from './SourceCard';
import { TrendCard } from './TrendCard';

/** What the member's body is made of, as far as anybody has measured it. */
export function BodyCompositionScreen() {
  const translate = useTranslate();
  const { goBack } = useProgressNavigation();
  const answer = useQuery(bodyCompositionQuery());
  const failed = shouldShowError(answer);
  const report = failed ? undefined : answer.data;
  const updatedAt = report ? lastUpdated(report.latest) : null;
  return (
    <ScreenContainer
      title={translate('ui.progress.bodyComposition.title')}
      subtitle={
        updatedAt
          ? translate('ui.progress.bodyComposition.updated', { date: compositionDate(updatedAt) })
          : translate('ui.progress.bodyComposition.subtitle')
      }
      onBack={goBack}
    >
      {report ? (
        <Report report={report} updatedAt={updatedAt} />
      ) : failed ? (
        <ErrorState message={translate('ui.progress.bodyComposition.loadError')} onRetry={answer.refetch} />
      ) : (
        <SkeletonCard lines={5} />
      )}
    </ScreenContainer>
  );
}

function Report({ report, updatedAt }: { report: BodyCompositionReport; updatedAt: string | null }) {
  const styles = useStyles();
  const translate = useTranslate();
  const units = useMeasureUnits();
  const { navigate } = useProgressNavigation();
  return (
    <>
      <RowGroup>
        {metricsOf(report.latest, units).map((metric) => (
          <MetricRow key={metric.label} {...metric} />
        ))}
      </RowGroup>
      <Button
        label={translate('ui.progress.bodyComposition.logNewMeasurements')}
        onPress={() => navigate('LogMeasurement')}
      />
      <MissingRows report={report} />
      <SectionHeader title={translate('ui.progress.bodyComposition.sixMonthTrend')} />
      <TrendCard trend={report.trend} />
      <SectionHeader title={translate('ui.progress.bodyComposition.dataSource')} />
      <SourceCard scale={report.scale} updatedAt={updatedAt} />
      <Text style={styles.footnote}>{translate('ui.progress.bodyComposition.footnote')}</Text>
    </>
  );
}

/** What would complete the picture. */
function MissingRows({ report }: { report: BodyCompositionReport }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useProgressNavigation();
  const inputs = missingInputs(report);
  if (!inputs.length) return null;
  return (
    <>
      <SectionHeader title={translate('ui.progress.bodyComposition.completePicture')} />
      <RowGroup>
        <Text style={styles.explanation}>{translate('ui.progress.bodyComposition.completePictureBody')}</Text>
        {inputs.map(({ icon, label: key, add }) => {
          const label = translate(key);
          return (
            <WayRow
              key={key}
              icon={icon}
              tint={{ icon: colors.accentText, tile: colors.surfaceHigh }}
              title={label}
              spokenLabel={translate('ui.progress.bodyComposition.addA11y', { label })}
              end={<Text style={styles.add}>{translate('ui.progress.bodyComposition.addButton')}</Text>}
              onPress={() => add(navigation)}
            />
          );
        })}
      </RowGroup>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    explanation: { ...typography.bodySmall, padding: spacing.md, color: colors.textSecondary },
    add: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
    footnote: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
