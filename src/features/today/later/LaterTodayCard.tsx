import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import {
  coachNoticeArea,
  isPlanProposalLink,
  refreshCoachPlanQueries,
} from '../../../api/coaching/coachPlan';
import { progressOverviewQuery, type WayToGoal, type WeightGoal } from '../../../api/progress/progress';
import { type NotificationItem, recentNotificationsQuery } from '../../../api/reminders/notifications';
import { planProposalQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { DAY_MS } from '../../../lib/dates/calendarDates';
import { openNotificationDeepLink } from '../../../navigation/deepLinks';
import { openInTab } from '../../../navigation/openInTab';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { clock } from '../../../platform/clock';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { weightGoalText } from './weightGoalText';

type Navigation = NativeStackNavigationProp<TodayRoutes>;

const COACH_NOTE_MAX_AGE_MS = 7 * DAY_MS;

/** The latest word from the coach, for a week. A suggestion is one only until the member has answered it. */
const recentCoachNotification = (
  notifications: readonly NotificationItem[],
  suggestionWaits: boolean,
  now: Date,
) =>
  notifications.find(
    ({ kind, createdAt, deepLink }) =>
      kind === 'coach' &&
      now.getTime() - Date.parse(createdAt) < COACH_NOTE_MAX_AGE_MS &&
      (suggestionWaits || !isPlanProposalLink(deepLink)),
  );

/** What can wait: the coach's last word and the way to the member's weight. */
export function LaterTodayCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<Navigation>();
  const { data: notifications } = useQuery(recentNotificationsQuery());
  const suggestion = useQuery(planProposalQuery());
  const suggestionWaits = !suggestion.isPending && suggestion.data !== null;
  const note = recentCoachNotification(notifications?.items ?? [], suggestionWaits, clock.now());
  const goal = useQuery(progressOverviewQuery()).data?.goal;
  const isOnTheWay = goal && goal.percent !== null;
  if (!note && !isOnTheWay) return null;
  return (
    <Card style={styles.card}>
      <PressSurface
        aria-label={translate('ui.today.today.openScheduleA11y')}
        onPress={() => navigation.navigate('Schedule')}
        radius={radius.sm}
        pressedOpacity={0.7}
        style={styles.heading}
        contentStyle={styles.headingContent}
      >
        <Text style={styles.title}>{translate('ui.today.today.laterToday')}</Text>
        <Icon name="chevron-right" color={colors.textMuted} />
      </PressSurface>
      {note && <CoachNote note={note} />}
      {isOnTheWay && <WeightGoalRow goal={goal} />}
    </Card>
  );
}

function CoachNote({ note }: { note: NotificationItem }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<Navigation>();
  const cache = useQueryClient();
  const { title, body, deepLink } = note;
  const open = () => {
    const area = coachNoticeArea(deepLink);
    if (area) refreshCoachPlanQueries(cache, area);
    if (!openNotificationDeepLink(navigation, deepLink)) navigation.navigate('Notifications');
  };
  return (
    <PressSurface
      aria-label={translate('ui.today.today.coachNoteA11y', { title, body })}
      onPress={open}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={styles.row}
    >
      <Lead icon="message" color={colors.aiAccent} />
      <View style={styles.lines}>
        <Text numberOfLines={1} style={styles.name}>
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.text}>
          {body}
        </Text>
      </View>
      <Text style={styles.view}>{translate('ui.today.today.view')}</Text>
    </PressSurface>
  );
}

function WeightGoalRow({ goal }: { goal: WeightGoal & WayToGoal }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const units = useMeasureUnits();
  return (
    <View style={styles.row}>
      <Lead icon="target" color={colors.accent} />
      <View style={styles.lines}>
        <View style={styles.ends}>
          <Text style={styles.name}>{translate('ui.today.today.weightGoal')}</Text>
          <Text style={styles.text}>
            {translate('ui.today.today.weightRange', {
              current: units.wt(goal.currentWeightKg).toFixed(1),
              target: units.wt(goal.targetWeightKg).toFixed(1),
              unit: units.wtUnit,
            })}
          </Text>
        </View>
        <ProgressBar progress={goal.percent / 100} height={8} />
        <View style={styles.ends}>
          <Text style={[styles.text, styles.shrinking]}>{weightGoalText(goal, units)}</Text>
          <TextLink
            label={translate('ui.today.today.viewDetails')}
            spokenLabel={translate('ui.today.today.weightDetailsA11y')}
            onPress={() => dispatch(openInTab('More', 'ProgressSection', { screen: 'MeasurementHistory' }))}
          />
        </View>
      </View>
    </View>
  );
}

/** The coloured bar and sign at the start of a row. */
const Lead = ({ icon, color }: { icon: IconName; color: string }) => {
  const styles = useStyles();
  return (
    <>
      <View style={[styles.bar, { backgroundColor: color }]} />
      <Icon name={icon} color={color} />
    </>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    // A full-sized target that takes no more room than its line.
    heading: { marginVertical: -12 },
    headingContent: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingVertical: 12,
    },
    title: { ...typography.h3, color: colors.textPrimary },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs, minHeight: touch.min },
    bar: { alignSelf: 'stretch', width: 3, borderRadius: 2 },
    lines: { flex: 1, gap: spacing.xs },
    ends: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    shrinking: { flexShrink: 1 },
    name: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    view: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
