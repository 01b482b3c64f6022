import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { agoShort, formatDayAndTime } from '../../../lib/dates/timeAgo';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type SavedPlanNoteProps = {
  /** In milliseconds. */
  savedAt: number;
  onRetry: () => void;
};

/** Under a plan that may have changed since: the server has failed, and the member can train by what was saved. */
export function SavedPlanNote({ savedAt, onRetry }: SavedPlanNoteProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      <Text role="status" style={styles.text}>
        {translate('ui.today.todayStates.lastSynced', {
          when: formatDayAndTime(new Date(savedAt)),
          ago: agoShort(savedAt),
        })}
      </Text>
      <TextLink label={translate('common.retry')} onPress={onRetry} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: spacing.md,
      rowGap: spacing.sm,
    },
    text: { ...typography.meta, flexShrink: 1, color: colors.textMuted },
  }),
);
