import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo, type ReactNode, type RefObject } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { type Activity, type ActivityKind, activitiesQuery } from '../../../api/activity/activities';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatKm } from '../../../lib/measures/measures';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatDateTime, formatDuration, formatRate } from '../activityFormat';
import { KIND_TEXTS } from '../kindTexts';
import { useWaitingActivities } from '../unsent/useWaitingActivities';
import { WaitingActivity } from '../unsent/WaitingActivity';
import { ActivitySummaryCards } from './ActivitySummaryCards';

type ActivityHistoryProps = {
  kind: ActivityKind;
  list: RefObject<FlatList<Activity> | null>;
  /** Stands above the history and scrolls with it. */
  children: ReactNode;
};

const Row = ({ item }: { item: Activity }) => <ActivityRow activity={item} />;

/** What lies behind the member, below whatever they are doing now. */
export function ActivityHistory({ kind, list, children }: ActivityHistoryProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const { data: activities } = useQuery(activitiesQuery(kind));
  return (
    <FlatList
      ref={list}
      data={activities ?? []}
      keyExtractor={({ id }) => id}
      renderItem={Row}
      ListHeaderComponent={
        <View style={styles.header}>
          {children}
          <PastActivities kind={kind} />
        </View>
      }
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={screenFrame.room}
      contentContainerStyle={[screenFrame.body, styles.list]}
    />
  );
}

/** Nothing of a recording above it draws this anew. */
const PastActivities = memo(function PastActivities({ kind }: { kind: ActivityKind }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: activities, isError, refetch } = useQuery(activitiesQuery(kind));
  // One that arrived without an answer stands among the others already.
  const waiting = useWaitingActivities(kind).filter(
    ({ startedAt }) => !activities?.some((saved) => saved.startedAt === startedAt),
  );
  return (
    <>
      <ActivitySummaryCards kind={kind} />
      <SectionHeader title={translate(KIND_TEXTS[kind].recent)} />
      {waiting.map((activity) => (
        <WaitingActivity key={activity.startedAt} activity={activity} />
      ))}
      {activities?.length === 0 && waiting.length === 0 && (
        <Text style={styles.empty}>{translate(KIND_TEXTS[kind].nothingLogged)}</Text>
      )}
      {!activities && (isError ? <ErrorState onRetry={refetch} /> : <Skeleton height={64} />)}
    </>
  );
});

function ActivityRow({ activity }: { activity: Activity }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { distanceUnit } = useMeasureUnits();
  const date = formatDateTime(activity.startedAt);
  const distance = formatKm(activity.distanceMeters, distanceUnit);
  return (
    <PressSurface
      aria-label={translate(KIND_TEXTS[activity.kind].item, { date, distance })}
      onPress={() => navigate('ActivityDetail', { activityId: activity.id })}
      radius={radius.md}
      pressedOpacity={0.8}
      style={styles.row}
      contentStyle={styles.content}
    >
      <View style={styles.start}>
        <Text style={styles.distance}>{distance}</Text>
        <Text style={styles.detail}>{date}</Text>
      </View>
      <View style={styles.end}>
        <Text style={styles.time}>{formatDuration(activity.durationSeconds)}</Text>
        <Text style={styles.detail}>{formatRate(activity, distanceUnit)}</Text>
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: spacing.sm },
    header: { gap: 12 },
    empty: { ...typography.bodySmall, color: colors.textSecondary },
    row: { backgroundColor: colors.surface },
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
    start: { flex: 1 },
    end: { alignItems: 'flex-end' },
    distance: { fontFamily: fonts.displayBold, fontSize: 20, lineHeight: 26, fontVariant: ['tabular-nums'] },
    time: { fontFamily: fonts.bodySemi, fontSize: 16, lineHeight: 26, fontVariant: ['tabular-nums'] },
    detail: { ...typography.meta, color: colors.textMuted },
  }),
);
