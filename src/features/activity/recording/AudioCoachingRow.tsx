import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useAudioCoaching } from './useCompanion';

export function AudioCoachingRow({ onPress }: { onPress: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const isOn = useAudioCoaching();
  return (
    <PressSurface
      aria-label={translate(
        isOn ? 'ui.train.activityTracker.audioOnA11y' : 'ui.train.activityTracker.audioOffA11y',
      )}
      onPress={onPress}
      radius={radius.md}
      pressedOpacity={0.8}
      style={styles.row}
      contentStyle={styles.content}
    >
      <Icon name={isOn ? 'volume-2' : 'mic'} size={20} color={colors.textSecondary} />
      <Text style={styles.label}>
        {translate(isOn ? 'ui.train.activityTracker.audioOn' : 'ui.train.activityTracker.audioOff')}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { minHeight: touch.min, backgroundColor: colors.surface },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md,
    },
    label: { ...typography.bodySmall, flexShrink: 1, color: colors.textSecondary },
  }),
);
