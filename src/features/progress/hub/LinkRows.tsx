import { useQuery } from '@tanstack/react-query';
import { checkInStatusQuery } from '../../../api/progress/checkIns';
import { useTranslate } from '../../../i18n/useTranslate';
import { r1Flags } from '../../../lib/releaseFlags';
import { Icon, type IconName } from '../../../ui/Icon';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { useTheme } from '../../../ui/theme/theme';
import { useProgressNavigation } from '../progressNavigation';
import { WayRow } from '../WayRow';

type LinkRowProps = {
  icon: IconName;
  tint: { icon: string; tile: string };
  title: string;
  subtitle: string;
  onPress: () => void;
};

function LinkRow({ title, subtitle, ...row }: LinkRowProps) {
  const { colors } = useTheme();
  return (
    <WayRow
      {...row}
      title={title}
      subtitle={subtitle}
      spokenLabel={`${title}. ${subtitle}`}
      end={<Icon name="chevron-right" size={18} color={colors.textMuted} />}
    />
  );
}

export function CompositionRow() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  return (
    <RowGroup>
      <LinkRow
        icon="activity"
        tint={{ icon: colors.success, tile: colors.successSoft }}
        title={translate('ui.more.progressOverview.bodyComposition')}
        subtitle={translate('ui.more.progressOverview.bodyCompositionSubtitle')}
        onPress={() => navigate('BodyComposition')}
      />
    </RowGroup>
  );
}

export function HabitRows() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  const { data: status } = useQuery(checkInStatusQuery());
  const word = ({ submitted }: { submitted: boolean }) =>
    translate(submitted ? 'ui.more.progressOverview.statusDone' : 'ui.more.progressOverview.statusNotDone');
  const hasStreaks = r1Flags.GAMIFICATION_ENABLED;
  return (
    <RowGroup>
      <LinkRow
        icon="check"
        tint={{ icon: colors.success, tile: colors.successSoft }}
        title={translate('ui.more.progressOverview.checkIn')}
        subtitle={
          status
            ? translate('ui.more.progressOverview.checkInSubtitle', {
                daily: word(status.daily),
                weekly: word(status.weekly),
              })
            : translate('checkIn.subtitle')
        }
        onPress={() => navigate('CheckIn')}
      />
      <LinkRow
        icon={hasStreaks ? 'flame' : 'calendar'}
        tint={{ icon: colors.orange, tile: 'rgba(251,146,60,0.16)' }}
        title={translate('ui.more.progressOverview.activityCalendar')}
        subtitle={translate(
          hasStreaks
            ? 'ui.more.progressOverview.activityCalendarStreaks'
            : 'ui.more.progressOverview.activityCalendarQuiet',
        )}
        onPress={() => navigate('StreakTracker')}
      />
    </RowGroup>
  );
}

export function ReportRows() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  return (
    <RowGroup>
      <LinkRow
        icon="sparkles"
        tint={{ icon: colors.aiAccent, tile: colors.aiAccentSoft }}
        title={translate('ui.more.progressOverview.insights')}
        subtitle={translate('ui.more.progressOverview.insightsSubtitle')}
        onPress={() => navigate('ProgressInsights')}
      />
      <LinkRow
        icon="refresh-cw"
        tint={{ icon: colors.onPrimaryContainer, tile: colors.accentSoft }}
        title={translate('ui.more.progressOverview.progressReview')}
        subtitle={translate('ui.more.progressOverview.progressReviewSubtitle')}
        onPress={() => navigate('ProgressReview')}
      />
      <LinkRow
        icon="file-text"
        tint={{ icon: colors.cyan, tile: colors.surfaceHigh }}
        title={translate('ui.more.progressOverview.decisionHistory')}
        subtitle={translate('ui.more.progressOverview.decisionHistorySubtitle')}
        onPress={() => navigate('DecisionHistory')}
      />
      <LinkRow
        icon="trophy"
        tint={{ icon: colors.warning, tile: colors.warningSoft }}
        title={translate('ui.more.progressOverview.lifeTimeline')}
        subtitle={translate('ui.more.progressOverview.lifeTimelineSubtitle')}
        onPress={() => navigate('TimelineOverview')}
      />
    </RowGroup>
  );
}
