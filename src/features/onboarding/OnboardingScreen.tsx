import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { extractErrorMessage } from '../../api/errors';
import { submitOnboarding } from '../../api/onboarding';
import { useAuth } from '../../auth/AuthProvider';
import { useTranslate } from '../../i18n/useTranslate';
import { Button } from '../../ui/Button';
import { Text } from '../../ui/Text';
import { useToast } from '../../ui/ToastProvider';
import { colors, layout, spacing, themed, typography } from '../../ui/theme';

export const OnboardingScreen = () => {
  const translate = useTranslate();
  const toast = useToast();
  const { markOnboardingCompleted, logout } = useAuth();
  const [loading, setLoading] = useState(false);

  const finish = async () => {
    setLoading(true);
    try {
      await submitOnboarding({});
      markOnboardingCompleted();
    } catch (failure) {
      const text = translate('ui.onboarding.assessmentSummary.finishFailedTitle');
      toast.show(extractErrorMessage(failure, text), 'error');
    } finally {
      setLoading(false);
    }
  };

  return (
    <View style={styles.screen}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {translate('auth.signup.subtitle')}
      </Text>
      <Button label={translate('ui.components.wizardLayout.continue')} onPress={finish} loading={loading} />
      <Button variant="text" label={translate('ui.more.profile.logOut')} onPress={logout} />
    </View>
  );
};

const styles = themed(() =>
  StyleSheet.create({
    screen: {
      flex: 1,
      width: '100%',
      maxWidth: layout.maxContentWidth,
      alignSelf: 'center',
      justifyContent: 'center',
      padding: spacing.lg,
      gap: spacing.sm,
      backgroundColor: colors.background,
    },
    title: { ...typography.display, marginBottom: spacing.lg },
  }),
);
