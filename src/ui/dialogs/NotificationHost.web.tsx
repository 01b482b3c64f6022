import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onNotification } from '../../platform/browserNotifications';
import type { LocalNotification } from '../../platform/notifications';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { elevation, layout, radius, spacing, themed, typography, useTheme } from '../theme/theme';

const SHOWN_MS = 4000;

/** Shows for a moment, at the top, what a phone would push in front of the member. */
export const NotificationHost = () => {
  const { colors } = useTheme();
  const styles = useStyles();
  const [notification, setNotification] = useState<LocalNotification | null>(null);

  useEffect(() => onNotification(setNotification), []);
  useEffect(() => {
    if (!notification) return;
    const timer = setTimeout(() => setNotification(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [notification]);

  return notification ? (
    <View role="alert" style={styles.card}>
      <Icon name="bell" color={colors.accentText} />
      <View style={styles.lines}>
        <Text style={styles.title}>{notification.title}</Text>
        {notification.body ? <Text style={styles.body}>{notification.body}</Text> : null}
      </View>
    </View>
  ) : null;
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      ...elevation(colors).floating,
      position: 'absolute',
      top: spacing.sm,
      left: spacing.sm,
      right: spacing.sm,
      maxWidth: layout.maxContentWidth,
      marginHorizontal: 'auto',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      padding: 12,
      borderRadius: radius.large,
      backgroundColor: colors.surfaceHigh,
      pointerEvents: 'none',
    },
    lines: { flex: 1 },
    title: { ...typography.label, color: colors.textPrimary },
    body: { ...typography.meta, color: colors.textSecondary },
  }),
);
