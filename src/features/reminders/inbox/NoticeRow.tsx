import { StyleSheet, View } from 'react-native';
import type { NotificationItem } from '../../../api/reminders/notifications';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { SwipeToDismiss } from '../../../ui/cards/SwipeToDismiss';
import { useDismissAction } from '../../../ui/cards/useDismissAction';
import { Icon, type IconName } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import {
  type ColorRoles,
  fonts,
  radius,
  spacing,
  themed,
  typography,
  useTheme,
} from '../../../ui/theme/theme';

type Look = { icon: IconName; color: keyof ColorRoles };

const LOOKS: Record<NotificationItem['kind'], Look> = {
  reminder: { icon: 'bell', color: 'accent' },
  workout: { icon: 'dumbbell', color: 'accent' },
  nutrition: { icon: 'utensils', color: 'warning' },
  coach: { icon: 'message', color: 'success' },
  billing: { icon: 'trophy', color: 'warning' },
  system: { icon: 'sparkles', color: 'aiAccent' },
};

type NoticeRowProps = { item: NotificationItem; stamp: string; onOpen: () => void; onDismiss: () => unknown };

export function NoticeRow({ onDismiss, ...card }: NoticeRowProps) {
  const translate = useTranslate();
  return (
    <SwipeToDismiss
      onDismiss={onDismiss}
      dismissLabel={translate('ui.today.notifications.dismissA11y', { title: card.item.title })}
    >
      <NoticeCard {...card} />
    </SwipeToDismiss>
  );
}

function NoticeCard({ item, stamp, onOpen }: Omit<NoticeRowProps, 'onDismiss'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const dismissAction = useDismissAction();
  const { title, body, readAt, kind, deepLink } = item;
  const { icon, color } = LOOKS[kind] ?? LOOKS.reminder;
  return (
    <PressSurface
      {...dismissAction}
      once
      aria-label={translate(
        readAt ? 'ui.today.notifications.itemA11y' : 'ui.today.notifications.itemUnreadA11y',
        { title, body },
      )}
      onPress={onOpen}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.card}
      contentStyle={styles.content}
    >
      <View style={[styles.badge, { backgroundColor: colors[color] }]}>
        <Icon name={icon} size={18} color="#FFFFFF" />
      </View>
      <View style={styles.lines}>
        <Text style={styles.title}>{title}</Text>
        {/* Where nothing opens, the rest of it could be read nowhere else. */}
        <Text numberOfLines={deepLink ? 2 : undefined} style={styles.body}>
          {body}
        </Text>
        <Text style={styles.stamp}>{stamp}</Text>
      </View>
      {!readAt && (
        <View role="img" aria-label={translate('ui.today.notifications.unread')} style={styles.unread} />
      )}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    content: { flexDirection: 'row', gap: 12, padding: spacing.md },
    badge: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
    lines: { flex: 1, gap: 2 },
    title: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textPrimary },
    body: { ...typography.bodySmall, color: colors.textSecondary },
    stamp: { ...typography.meta, color: colors.textMuted },
    unread: { width: 9, height: 9, marginTop: 6, borderRadius: 5, backgroundColor: colors.accent },
  }),
);
