import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onNotification, tapNotification } from '../../platform/browserNotifications';
import type { LocalNotification } from '../../platform/notifications';
import { EarlyTapGuard } from '../buttons/EarlyTapGuard';
import { PressSurface } from '../buttons/PressSurface';
import { Icon } from '../Icon';
import { Text } from '../text/Text';
import { elevation, layout, radius, spacing, themed, typography, useTheme } from '../theme/theme';

const SHOWN_MS = 4000;
const SHOWN_TO_PRESS_MS = 10_000;

/** Shows for a moment, at the top, what a phone would push in front of the member. */
export const NotificationHost = () => {
  const styles = useStyles();
  const [shown, setShown] = useState<LocalNotification[]>([]);

  useEffect(
    () =>
      onNotification((notification) =>
        setShown((others) => [...others.filter(({ id }) => id !== notification.id), notification]),
      ),
    [],
  );
  const remove = useCallback(
    (gone: LocalNotification) => setShown((others) => others.filter((each) => each !== gone)),
    [],
  );

  return shown.length ? (
    <View style={styles.list}>
      {shown.map((notification) => (
        <Notice key={notification.id} notification={notification} onDone={remove} />
      ))}
    </View>
  ) : null;
};

type NoticeProps = { notification: LocalNotification; onDone: (notification: LocalNotification) => void };

const Notice = ({ notification, onDone }: NoticeProps) => {
  const { colors } = useTheme();
  const styles = useStyles();
  const { title, body, data } = notification;
  const leadsOn = Boolean(data?.deepLink);

  useEffect(() => {
    const timer = setTimeout(() => onDone(notification), leadsOn ? SHOWN_TO_PRESS_MS : SHOWN_MS);
    return () => clearTimeout(timer);
  }, [notification, leadsOn, onDone]);

  const content = (
    <>
      <Icon name="bell" color={colors.accentText} />
      <View style={styles.lines}>
        <Text style={styles.title}>{title}</Text>
        {body ? <Text style={styles.body}>{body}</Text> : null}
      </View>
    </>
  );
  return leadsOn ? (
    <EarlyTapGuard>
      <View role="alert">
        <PressSurface
          radius={radius.large}
          pressedOpacity={0.85}
          onPress={() => {
            onDone(notification);
            tapNotification(notification);
          }}
          style={styles.card}
          contentStyle={styles.content}
        >
          {content}
        </PressSurface>
      </View>
    </EarlyTapGuard>
  ) : (
    <View role="alert" style={[styles.card, styles.content, styles.passive]}>
      {content}
    </View>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: {
      // In a window so low that the whole page scrolls, it must not stand above what is seen.
      position: 'fixed' as 'absolute',
      top: spacing.sm,
      left: spacing.sm,
      right: spacing.sm,
      maxWidth: layout.maxContentWidth,
      marginHorizontal: 'auto',
      gap: spacing.sm,
      pointerEvents: 'box-none',
    },
    card: {
      ...elevation(colors).floating,
      borderRadius: radius.large,
      backgroundColor: colors.surfaceHigh,
    },
    content: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
    // What leads nowhere lets the finger through to what lies beneath.
    passive: { pointerEvents: 'none' },
    lines: { flex: 1 },
    title: { ...typography.label, color: colors.textPrimary },
    body: { ...typography.meta, color: colors.textSecondary },
  }),
);
