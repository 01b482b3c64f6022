import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../auth/AuthProvider';
import { useTranslate } from '../i18n/useTranslate';
import type { MainTabRoutes } from '../navigation/routes';
import { Button } from '../ui/Button';
import { Text } from '../ui/Text';
import { colors, spacing, themed, typography } from '../ui/theme';
import { TAB_LABEL_KEYS } from './tabs';

/** What a tab shows until its area is there. */
export const PlainPage = ({ route }: BottomTabScreenProps<MainTabRoutes>) => {
  const translate = useTranslate();
  const { user, logout } = useAuth();
  return (
    <View style={styles.screen}>
      <Text role="heading" aria-level={1} style={typography.h1}>
        {translate(TAB_LABEL_KEYS[route.name])}
      </Text>
      <Text style={styles.member}>{user?.fullName}</Text>
      <Button variant="outlined" label={translate('ui.more.profile.logOut')} onPress={logout} />
    </View>
  );
};

const styles = themed(() =>
  StyleSheet.create({
    screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.sm, padding: spacing.lg },
    member: { ...typography.body, color: colors.textSecondary, marginBottom: spacing.md },
  }),
);
