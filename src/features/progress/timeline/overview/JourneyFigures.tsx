import { StyleSheet, View } from 'react-native';
import type { TimelineSummary } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import { spacing } from '../../../../ui/theme/theme';
import { EvidencePill } from '../EvidencePill';
import { FigureTile, FigureTiles } from '../FigureTile';
import { InsightCard } from '../InsightCard';
import { fmtDate } from '../timelineFormat';

const NONE = '-';

/** Without a summary the events below still tell their own story. */
export function JourneyFigures({ summary }: { summary: TimelineSummary | undefined }) {
  const translate = useTranslate();
  const activeTime = ({ activeMonths, activeDays }: TimelineSummary) =>
    activeMonths >= 1
      ? translate('ui.timeline.timelineOverview.activeMonths', { count: activeMonths })
      : translate('ui.timeline.timelineOverview.activeDays', { count: activeDays });
  return (
    <>
      <FigureTiles>
        <FigureTile
          label={translate('ui.timeline.timelineOverview.memberSince')}
          value={summary ? fmtDate(summary.memberSince) : NONE}
        />
        <FigureTile
          label={translate('ui.timeline.timelineOverview.activeTime')}
          value={summary ? activeTime(summary) : NONE}
        />
        <FigureTile
          label={translate('ui.timeline.timelineOverview.milestones')}
          value={
            summary
              ? translate('ui.timeline.timelineOverview.milestonesTotal', { total: summary.milestones })
              : NONE
          }
        />
      </FigureTiles>
      {summary?.insight ? (
        <InsightCard
          caption={translate('ui.timeline.timelineOverview.journeyInsight', {
            brand: BRAND_NAME.toUpperCase(),
          })}
          text={summary.insight}
        >
          <View style={styles.pills}>
            {summary.insightHasMeasured && <EvidencePill evidence="measured" />}
            {summary.insightHasEstimated && <EvidencePill evidence="estimated" />}
          </View>
        </InsightCard>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
