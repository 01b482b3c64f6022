import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useAuth } from '../auth/AuthProvider';
import { useSignOut } from '../auth/useSignOut';
import { useTranslate } from '../i18n/useTranslate';
import { BRAND_NAME } from '../lib/brand';
import { Button } from '../ui/buttons/Button';
import { SafeArea } from '../ui/screen/SafeArea';
import { Text } from '../ui/text/Text';
import { layout, spacing, themed, typography } from '../ui/theme/theme';

const EDGES: readonly Edge[] = ['top', 'bottom'];

export const LockScreen = () => {
  const styles = useStyles();
  const translate = useTranslate();
  const { unlock } = useAuth();
  const { leave, isLeaving } = useSignOut();
  const [checking, setChecking] = useState(false);
  const [failed, setFailed] = useState(false);

  const check = async () => {
    setFailed(false);
    setChecking(true);
    const passed = await unlock().catch(() => false);
    setChecking(false);
    setFailed(!passed);
  };

  const signOut = () => {
    // No question shows before the app is unlocked.
    if (leave()) void check();
  };

  return (
    <SafeArea edges={EDGES} style={styles.screen}>
      <View style={styles.middle}>
        <Text role="heading" aria-level={1} style={styles.name}>
          {BRAND_NAME}
        </Text>
        <Text style={styles.subtitle}>{translate('lock.subtitle')}</Text>
        {failed && (
          <Text aria-live="polite" style={styles.failure}>
            {translate('ui.lock.lock.verifyFailed')}
          </Text>
        )}
      </View>
      <View style={styles.actions}>
        <Button label={translate('lock.unlock')} onPress={check} loading={checking} />
        <Button variant="secondary" label={translate('lock.logOut')} onPress={signOut} loading={isLeaving} />
      </View>
    </SafeArea>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    screen: { flex: 1, alignItems: 'center', backgroundColor: colors.background },
    middle: {
      flex: 1,
      maxWidth: layout.maxContentWidth,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      padding: spacing.lg,
    },
    name: { ...typography.metricLarge, color: colors.textPrimary },
    subtitle: { ...typography.body, color: colors.textSecondary, textAlign: 'center' },
    failure: { ...typography.body, color: colors.dangerText, textAlign: 'center' },
    actions: { width: '100%', maxWidth: layout.maxContentWidth, gap: spacing.sm, padding: spacing.lg },
  }),
);
