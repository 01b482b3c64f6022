import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { notificationBadgeQuery } from '../../api/reminders/notifications';
import { useAuth } from '../../auth/AuthProvider';
import { useTranslate } from '../../i18n/useTranslate';
import { dayAndMonth } from '../../lib/dates/dayAndMonth';
import { openInTab } from '../../navigation/openInTab';
import type { TodayRoutes } from '../../navigation/tabRoutes';
import { clock } from '../../platform/clock';
import { HeaderIconButton } from '../../ui/buttons/HeaderIconButton';
import { PressSurface } from '../../ui/buttons/PressSurface';
import { Icon } from '../../ui/Icon';
import { AiMark } from '../../ui/marks/AiMark';
import { BrandMark } from '../../ui/marks/BrandMark';
import { MyAvatar } from '../../ui/marks/MyAvatar';
import { Heading } from '../../ui/text/Heading';
import { Text } from '../../ui/text/Text';
import { useListLineLimit } from '../../ui/theme/textScale';
import { radius, spacing, themed, typography, useTheme } from '../../ui/theme/theme';
import { HomeProfileSheet } from '../account/profile/HomeProfileSheet';
import { useGreeting } from './useGreeting';

const AVATAR = 44;
const RING = 2;

export function TodayHeader() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<TodayRoutes>>();
  const { user } = useAuth();
  const { greeting, dayPartIcon } = useGreeting();
  const lines = useListLineLimit();
  const { unreadCount = 0 } = useQuery(notificationBadgeQuery()).data ?? {};
  // Undefined until it is first opened: opening the app loads nothing of it.
  const [profileIsOpen, setProfileIsOpen] = useState<boolean>();
  return (
    <View style={styles.header}>
      <View style={[styles.row, styles.buttons]}>
        <View style={styles.brand}>
          <BrandMark size={28} withName nameSize={18} />
        </View>
        <HeaderIconButton
          mark={<AiMark size={20} />}
          label={translate('ui.today.aiAccess.open')}
          onPress={() => navigation.dispatch(openInTab('Recover', 'AiCoach'))}
        />
        <HeaderIconButton
          icon="search"
          label={translate('ui.today.today.search')}
          onPress={() => navigation.navigate('Search')}
        />
        <HeaderIconButton
          icon="bell"
          badge={unreadCount > 0}
          label={
            unreadCount > 0
              ? translate('ui.today.today.notificationsUnread', { unread: unreadCount })
              : translate('ui.today.today.notifications')
          }
          onPress={() => navigation.navigate('Notifications')}
        />
      </View>
      <View style={[styles.row, styles.member]}>
        <PressSurface
          aria-label={translate('ui.today.today.openProfile')}
          onPress={() => setProfileIsOpen(true)}
          radius={radius.pill}
          pressedOpacity={0.8}
          style={styles.ring}
        >
          <MyAvatar name={user?.fullName} size={AVATAR} />
        </PressSurface>
        <View style={styles.lines}>
          <View style={styles.dateLine}>
            <Icon name={dayPartIcon} size={14} color={colors.textMuted} />
            <Text style={styles.date}>
              {translate('ui.today.today.dateEyebrow', dayAndMonth(clock.now()))}
            </Text>
          </View>
          <Heading level={1} size="h2" numberOfLines={1 + lines}>
            {greeting}
          </Heading>
        </View>
      </View>
      {profileIsOpen !== undefined && (
        <HomeProfileSheet
          visible={profileIsOpen}
          onClose={() => setProfileIsOpen(false)}
          onOpen={(page) => navigation.dispatch(openInTab('More', page))}
        />
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    // The last sign ends where the cards below do, not its round button.
    buttons: { marginRight: -spacing.sm },
    brand: { flex: 1, alignItems: 'flex-start' },
    member: { gap: spacing.sm + spacing.xs },
    ring: { padding: RING, borderWidth: RING, borderColor: colors.accent },
    lines: { flex: 1, gap: 2 },
    dateLine: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    date: { ...typography.meta, flexShrink: 1, color: colors.textMuted },
  }),
);
