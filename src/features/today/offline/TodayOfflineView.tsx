import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { agoShort, formatDayAndTime } from '../../../lib/dates/timeAgo';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { PlainHeader, TodayShell } from '../TodayShell';
import {
  ResumeCard,
  type ResumeCardProps,
  SavedWorkoutCard,
  type SavedWorkoutCardProps,
} from './OfflineWorkoutCard';

type OfflineNoticeProps = {
  hasWorkout: boolean;
  /** When the next workout was last fetched, in milliseconds; 0 for never. */
  lastSyncedAt: number;
  retrying: boolean;
  onRetry: () => void;
};

type TodayOfflineViewProps = Omit<OfflineNoticeProps, 'hasWorkout'> &
  Omit<SavedWorkoutCardProps, 'workout'> & {
    workout: SavedWorkoutCardProps['workout'] | null;
    /** A session of today that can go on with what is on the phone. */
    resume: Omit<ResumeCardProps, 'waitingSets'> | null;
    waitingSets: number;
  };

/** What still works without a network. */
export function TodayOfflineView({
  lastSyncedAt,
  retrying,
  onRetry,
  workout,
  detail,
  savedAt,
  onOpen,
  resume,
  waitingSets,
}: TodayOfflineViewProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <TodayShell>
      <PlainHeader />
      <OfflineNotice
        hasWorkout={detail !== undefined}
        lastSyncedAt={lastSyncedAt}
        retrying={retrying}
        onRetry={onRetry}
      />
      {resume ? (
        <ResumeCard {...resume} waitingSets={waitingSets} />
      ) : (
        workout && <SavedWorkoutCard workout={workout} detail={detail} savedAt={savedAt} onOpen={onOpen} />
      )}
      <Card style={styles.card}>
        <Text style={styles.title}>{translate('ui.today.todayStates.wearableTitle')}</Text>
        <Text style={styles.text}>{translate('ui.today.todayStates.wearableBody')}</Text>
      </Card>
      <Card style={styles.card}>
        <Text style={styles.title}>{translate('ui.today.todayStates.loggingOfflineTitle')}</Text>
        <Text style={styles.text}>{translate('ui.today.todayStates.loggingOfflineBody')}</Text>
        {waitingSets > 0 && (
          <View style={styles.row}>
            <Icon name="cloud-off" size={16} color={colors.warningText} />
            <Text style={[styles.text, styles.warning]}>
              {translate('ui.today.todayStates.waitingSets', { count: waitingSets })}
            </Text>
          </View>
        )}
      </Card>
    </TodayShell>
  );
}

function OfflineNotice({ hasWorkout, lastSyncedAt, retrying, onRetry }: OfflineNoticeProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card role="alert" aria-live="assertive" style={[styles.card, styles.notice]}>
      <View style={styles.row}>
        <Icon name="wifi-off" size={18} color={colors.warningText} />
        <Text style={styles.title}>{translate('ui.today.todayStates.offlineTitle')}</Text>
      </View>
      <Text style={styles.text}>
        {hasWorkout
          ? translate('ui.today.todayStates.offlineWithWorkout')
          : translate('ui.today.todayStates.offlineNoWorkout')}
      </Text>
      {/* What was saved is thrown away after a day: without it, nobody can say that there was none. */}
      {lastSyncedAt > 0 && (
        <Text style={[styles.text, styles.warning]}>
          {translate('ui.today.todayStates.lastSynced', {
            when: formatDayAndTime(new Date(lastSyncedAt)),
            ago: agoShort(lastSyncedAt),
          })}
        </Text>
      )}
      <PressSurface
        aria-label={translate('ui.today.todayStates.tryReconnectingA11y')}
        aria-busy={retrying}
        disabled={retrying}
        onPress={onRetry}
        radius={radius.sm}
        ringOffset={0}
        pressedOpacity={0.7}
        style={styles.retry}
        contentStyle={styles.retryContent}
      >
        <Text style={[styles.retryLabel, retrying && styles.retrying]}>
          {retrying
            ? translate('ui.today.todayStates.checkingConnection')
            : translate('ui.today.todayStates.tryReconnecting')}
        </Text>
      </PressSurface>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 10 },
    notice: { borderWidth: 1, borderColor: colors.warning, backgroundColor: colors.warningSoft },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    text: { ...typography.bodySmall, flexShrink: 1, color: colors.textSecondary },
    warning: { color: colors.warningText },
    retry: { alignSelf: 'flex-start', marginVertical: -spacing.sm },
    retryContent: { minHeight: touch.min, justifyContent: 'center' },
    retryLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
    retrying: { color: colors.textMuted },
  }),
);
