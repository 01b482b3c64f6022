import { StyleSheet, View } from 'react-native';
import type { ActivityInput } from '../../../api/activity/activities';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatKm } from '../../../lib/measures/measures';
import { IconButton } from '../../../ui/buttons/IconButton';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { formatDateTime } from '../activityFormat';
import { unsentActivities } from './unsentActivities';

/** A run or ride that only this phone has: whoever comes back to the page must not think it lost. */
export function WaitingActivity({ activity }: { activity: ActivityInput }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { distanceUnit } = useMeasureUnits();
  const askToDelete = () =>
    confirmAction(
      translate('ui.train.activityDetail.deleteConfirmTitle'),
      translate('ui.train.activityDetail.deleteConfirmBody'),
      translate('ui.train.activityDetail.delete'),
      () => unsentActivities.giveUp(activity),
    );
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={styles.distance}>{formatKm(activity.distanceMeters, distanceUnit)}</Text>
        <Text style={styles.detail}>{formatDateTime(activity.startedAt)}</Text>
        <Text style={styles.waiting}>{translate('ui.components.workoutSheetList.waitingToSync')}</Text>
      </View>
      <IconButton
        icon="trash"
        variant="plain"
        accessibilityLabel={translate('ui.train.activityDetail.deleteButton')}
        onPress={askToDelete}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
    },
    texts: { flex: 1 },
    distance: { fontFamily: fonts.displayBold, fontSize: 20, lineHeight: 26, fontVariant: ['tabular-nums'] },
    detail: { ...typography.meta, color: colors.textMuted },
    waiting: { ...typography.meta, color: colors.warningText },
  }),
);
