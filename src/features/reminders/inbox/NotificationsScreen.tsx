import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useInfiniteQuery, useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { invalidateFamilies } from '../../../api/cache/saveAndRefresh';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import {
  coachNoticeArea,
  isPlanProposalLink,
  refreshCoachPlanQueries,
} from '../../../api/coaching/coachPlan';
import { extractErrorMessage } from '../../../api/http/errors';
import {
  dismissNotification,
  markAllNotificationsRead,
  markNotificationRead,
  NOTIFICATIONS_KEY,
  type NotificationItem,
  notificationListQuery,
} from '../../../api/reminders/notifications';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { openNotificationDeepLink } from '../../../navigation/deepLinks';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { InboxFilter, type InboxPart } from './InboxFilter';
import { DAY_TITLES, inboxDays, stampOf } from './inboxDays';
import { NoticeRow } from './NoticeRow';

type Props = NativeStackScreenProps<TodayRoutes, 'Notifications'>;

const NOTHING = {
  all: 'ui.today.notifications.emptyAll',
  workouts: 'ui.today.notifications.emptyWorkouts',
  nutrition: 'ui.today.notifications.emptyNutrition',
} satisfies Record<InboxPart, TextKey>;

/** Everything that the server has told the member, by the day on which it happened. */
export function NotificationsScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const today = useLocalDate();
  const [part, setPart] = useState<InboxPart>('all');
  const [hidden, setHidden] = useState<readonly string[]>([]);
  const list = useInfiniteQuery(notificationListQuery(part));
  const failed = shouldShowError(list);
  const pages = list.data?.pages;
  const items = pages?.flatMap((page) => page.items).filter(({ id }) => !hidden.includes(id));

  /** After a failure, too: only the answer may have been lost. */
  const refresh = () => invalidateFamilies(cache, [NOTIFICATIONS_KEY]);
  const complain = (failure: unknown, text: TextKey) =>
    toast.show(extractErrorMessage(failure, translate(text)), 'error');

  const markAll = useMutation({
    mutationFn: markAllNotificationsRead,
    onError: (failure) => complain(failure, 'ui.today.notifications.markAllError'),
    onSettled: refresh,
  });

  const dismiss = async (id: string) => {
    setHidden((others) => [...others, id]);
    try {
      await dismissNotification(id);
      void refresh();
    } catch (failure) {
      await refresh();
      setHidden((others) => others.filter((other) => other !== id));
      complain(failure, 'ui.today.notifications.dismissError');
    }
  };

  const open = ({ id, kind, readAt, deepLink }: NotificationItem) => {
    if (!readAt) markNotificationRead(id).then(refresh, refresh);
    const area = kind === 'coach' || isPlanProposalLink(deepLink) ? coachNoticeArea(deepLink) : null;
    if (area) refreshCoachPlanQueries(cache, area);
    openNotificationDeepLink(navigation, deepLink);
  };

  const body = () => {
    if (failed) {
      return <ErrorState message={translate('ui.today.notifications.loadError')} onRetry={list.refetch} />;
    }
    if (!items) return <SkeletonCard lines={3} />;
    if (items.length === 0 && !list.hasNextPage) {
      return (
        <EmptyState
          title={translate('ui.today.notifications.emptyTitle')}
          subtitle={translate(NOTHING[part])}
        />
      );
    }
    return (
      <>
        {inboxDays(items, today).map(({ day, items: ofDay }) => (
          <View key={day} style={styles.day}>
            <Heading>{translate(DAY_TITLES[day])}</Heading>
            {ofDay.map((item) => (
              <NoticeRow
                key={item.id}
                item={item}
                stamp={stampOf(item, day)}
                onOpen={() => open(item)}
                onDismiss={() => dismiss(item.id)}
              />
            ))}
          </View>
        ))}
        {list.hasNextPage && (
          <Button
            variant="secondary"
            label={translate('ui.today.notifications.loadMore')}
            loading={list.isFetchingNextPage}
            onPress={() => list.fetchNextPage()}
          />
        )}
        <Text style={styles.hint}>{translate('ui.today.notifications.swipeHint')}</Text>
      </>
    );
  };

  return (
    <ScreenContainer
      title={translate('ui.today.notifications.title')}
      subtitle={translate('ui.today.notifications.subtitle')}
      onBack={navigation.goBack}
      {...usePullToRefresh([list])}
    >
      <View style={styles.filter}>
        <InboxFilter shown={part} onShow={setPart} />
        {(pages?.[0]?.unreadCount ?? 0) > 0 && (
          <TextLink
            label={translate(
              markAll.isPending ? 'ui.today.notifications.marking' : 'ui.today.notifications.markAllRead',
            )}
            spokenLabel={translate('ui.today.notifications.markAllA11y')}
            onPress={() => {
              if (!markAll.isPending) markAll.mutate();
            }}
          />
        )}
      </View>
      {body()}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    filter: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.md,
    },
    day: { gap: spacing.sm },
    hint: { ...typography.meta, textAlign: 'center', color: colors.textMuted },
  }),
);
