import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type JourneyReport, journeyReportQuery } from '../../../../api/progress/timeline';
import { translate as translateNow } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Pill } from '../../../../ui/cards/Pill';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { useShareText } from '../../../../ui/dialogs/useShareText';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { fmtDate } from '../timelineFormat';
import { exportPdf } from './exportPdf';
import { ReportSection } from './ReportSection';
import { reportHtml } from './reportHtml';
import { reportShareText } from './reportText';

type Props = NativeStackScreenProps<MoreRoutes, 'TimelineReport'>;

export function TimelineReportScreen({ navigation }: Props) {
  const translate = useTranslate();
  const answer = useQuery(journeyReportQuery());
  const { data } = answer;
  return (
    <ScreenContainer
      eyebrow={BRAND_NAME}
      title={translate('ui.timeline.timelineReport.title')}
      subtitle={translate('ui.timeline.timelineReport.subtitle')}
      onBack={navigation.goBack}
    >
      {shouldShowError(answer) ? (
        <ErrorState onRetry={answer.refetch} />
      ) : data ? (
        <Report report={data} />
      ) : (
        <SkeletonCard lines={5} />
      )}
    </ScreenContainer>
  );
}

function Report({ report }: { report: JourneyReport }) {
  const styles = useStyles();
  const translate = useTranslate();
  const share = useShareText();
  const { mutate: print, isPending } = useMutation({
    mutationFn: () => exportPdf(reportHtml(report), translateNow),
    onError: () =>
      showNotice(
        translateNow('ui.timeline.timelineReport.exportErrorTitle'),
        translateNow('ui.timeline.timelineReport.exportErrorBody'),
      ),
  });
  const { generatedAt, periodStart, periodEnd, summaryTitle, sections, disclaimer } = report;
  return (
    <>
      <View>
        <Text style={styles.quiet}>
          {translate('ui.timeline.timelineReport.generated', { date: fmtDate(generatedAt) })}
        </Text>
        <Text style={styles.quiet}>
          {translate('ui.timeline.timelineReport.period', {
            start: fmtDate(periodStart),
            end: fmtDate(periodEnd),
          })}
        </Text>
      </View>
      <View style={styles.summary}>
        <Text style={styles.caption}>{translate('ui.timeline.timelineReport.executiveSummary')}</Text>
        <Text style={styles.summaryTitle}>{summaryTitle}</Text>
      </View>
      {sections.map((section, index) => (
        <ReportSection key={section.id} {...section} number={index + 1} />
      ))}
      <View style={styles.pills}>
        <Pill label={translate('ui.timeline.timelineReport.measuredLegend')} tone="success" />
        <Pill label={translate('ui.timeline.timelineReport.estimatedLegend')} tone="warning" />
      </View>
      <Text style={styles.quiet}>
        {translate('ui.timeline.timelineReport.legendExplainer', { disclaimer })}
      </Text>
      <View style={styles.ways}>
        <Button
          label={translate('ui.timeline.timelineReport.shareReport')}
          onPress={() => share(reportShareText(report))}
          style={styles.way}
        />
        <Button
          variant="secondary"
          label={translate('ui.timeline.timelineReport.exportPdf')}
          loading={isPending}
          onPress={() => print()}
          style={styles.way}
        />
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    quiet: { ...typography.meta, color: colors.textMuted },
    summary: {
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.accent,
      borderRadius: radius.card,
      backgroundColor: colors.accentSoft,
    },
    caption: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, color: colors.onPrimaryContainer },
    summaryTitle: { ...typography.h3, color: colors.onPrimaryContainer },
    pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    ways: { flexDirection: 'row', gap: spacing.sm },
    way: { flex: 1 },
  }),
);
