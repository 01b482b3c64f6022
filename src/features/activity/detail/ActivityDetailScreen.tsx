import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type Activity,
  activityQuery,
  deleteActivity,
  forgetActivity,
  pastActivitiesQuery,
} from '../../../api/activity/activities';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { extractErrorMessage, isOutcomeUnknown } from '../../../api/http/errors';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatKm } from '../../../lib/measures/measures';
import { closePage } from '../../../navigation/closePage';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { StatTile } from '../../../ui/cards/StatTile';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { formatDateTime, formatDuration, formatRate, kindLabel } from '../activityFormat';
import { unsentActivities } from '../unsent/unsentActivities';
import { RouteMap } from './RouteMap';

type Props = NativeStackScreenProps<TrainRoutes, 'ActivityDetail'>;

/** One run or ride that was saved. */
export function ActivityDetailScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { activityId } = route.params;
  const cache = useQueryClient();
  const { show: showToast } = useToast();
  const [isDeleted, setIsDeleted] = useState(false);
  // The page is still there for a moment when everything about activities is asked for anew.
  const query = { ...activityQuery(activityId), enabled: !isDeleted };
  const answer = useQuery(query);
  const failed = shouldShowError(answer);
  const activity = failed ? undefined : answer.data;

  const { mutate: remove, isPending } = useMutation({
    mutationFn: () => deleteActivity(activityId),
    onSuccess: () => {
      setIsDeleted(true);
      // Only the answer to its saving may have been lost: it must not come back.
      if (activity) unsentActivities.giveUp(activity);
      forgetActivity(cache, activityId);
      showToast(translateNow('ui.train.activityDetail.deletedToast'), 'success');
      closePage({ navigation, route });
    },
    onError: (error) => {
      showToast(extractErrorMessage(error, translateNow('ui.train.activityDetail.deleteError')), 'error');
      if (isOutcomeUnknown(error)) void cache.invalidateQueries({ queryKey: pastActivitiesQuery().queryKey });
    },
  });

  const askToDelete = () =>
    confirmAction(
      translate('ui.train.activityDetail.deleteConfirmTitle'),
      translate('ui.train.activityDetail.deleteConfirmBody'),
      translate('ui.train.activityDetail.delete'),
      remove,
      true,
      translate('ui.train.activityDetail.cancel'),
    );

  return (
    <ScreenContainer
      title={activity ? kindLabel(activity.kind) : translate('ui.train.activityDetail.title')}
      subtitle={activity && formatDateTime(activity.startedAt)}
      onBack={navigation.goBack}
    >
      {activity ? (
        <>
          <ActivityFigures activity={activity} />
          {activity.routePolyline ? <RouteMap polyline={activity.routePolyline} /> : null}
          <ActivityNotes activity={activity} />
          <Button
            variant="secondary"
            label={translate('ui.train.activityDetail.deleteButton')}
            loading={isPending}
            onPress={askToDelete}
          />
        </>
      ) : failed ? (
        <ErrorState error={answer.error} onRetry={answer.refetch} />
      ) : (
        <Skeleton height={140} />
      )}
    </ScreenContainer>
  );
}

function ActivityFigures({ activity }: { activity: Activity }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const orange = { tint: colors.orange, tintSoft: `${colors.orange}24` };
  return (
    <>
      <View style={styles.tiles}>
        <StatTile
          icon="target"
          label={translate('ui.train.activityDetail.distance')}
          value={formatKm(activity.distanceMeters)}
        />
        <StatTile
          icon="clock"
          label={translate('ui.train.activityDetail.time')}
          value={formatDuration(activity.durationSeconds)}
          tint={colors.success}
          tintSoft={colors.successSoft}
        />
      </View>
      <View style={styles.tiles}>
        <StatTile
          icon="zap"
          label={translate(
            activity.kind === 'run' ? 'ui.train.activityDetail.avgPace' : 'ui.train.activityDetail.avgSpeed',
          )}
          value={formatRate(activity)}
          {...orange}
        />
        <StatTile
          icon="flame"
          label={translate('ui.train.activityDetail.calories')}
          value={activity.calories ?? '-'}
          {...orange}
        />
      </View>
    </>
  );
}

function ActivityNotes({ activity }: { activity: Activity }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { source, elevationGainM, notes, hasRoute } = activity;
  return (
    <Card style={styles.card}>
      <Pill
        label={translate(
          source === 'manual' ? 'ui.train.activityDetail.manualEntry' : 'ui.train.activityDetail.tracked',
        )}
      />
      {typeof elevationGainM === 'number' && (
        <Text style={styles.line}>
          {translate('ui.train.activityDetail.elevationGain', { meters: elevationGainM })}
        </Text>
      )}
      {notes ? <Text style={styles.line}>{notes}</Text> : null}
      {hasRoute !== true && <Text style={styles.line}>{translate('ui.train.activityDetail.noRoute')}</Text>}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tiles: { flexDirection: 'row', gap: spacing.sm },
    card: { gap: spacing.sm },
    line: { ...typography.body, color: colors.textSecondary },
  }),
);
