import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useTimeAgo } from '../../../ui/time/useTimeAgo';
import { deviceLine, type SummaryDevice } from './deviceTexts';

type DeviceLineProps = { device: SummaryDevice; onPress: () => void };

export function DeviceLine({ device, onPress }: DeviceLineProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const line = deviceLine(device, useTimeAgo(device.lastSyncAt), translate);
  // The state stands at the end, where larger text would cut it off.
  const lines = useTextScale() > 1 ? undefined : 2;
  return (
    <PressSurface
      accessibilityHint={line}
      aria-label={translate('ui.recover.recover.connectedDevices')}
      onPress={onPress}
      radius={radius.card}
      pressedOpacity={0.88}
      style={styles.card}
      contentStyle={styles.content}
    >
      <Icon name="watch" size={18} color={colors.textSecondary} />
      <Text numberOfLines={lines} style={styles.text}>
        {line}
      </Text>
      <Icon name="chevron-right" size={18} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surfaceContainer },
    content: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    text: { ...typography.meta, flex: 1, color: colors.textSecondary },
  }),
);
