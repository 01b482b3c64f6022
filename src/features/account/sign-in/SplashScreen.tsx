import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BrandMark } from '../../../ui/marks/BrandMark';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { FORM_WIDTH } from './SignInForm';

export const SplashScreen = ({ navigation }: NativeStackScreenProps<SignInRoutes, 'Splash'>) => {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      style={screenFrame.screen}
      contentContainerStyle={[
        screenFrame.column,
        styles.content,
        { paddingTop: top, paddingBottom: bottom + spacing.xl },
      ]}
    >
      <View style={styles.brand}>
        <BrandMark size={88} />
        <Text role="heading" aria-level={1} style={styles.name}>
          {BRAND_NAME}
        </Text>
        <Text style={styles.tagline}>{translate('ui.auth.splash.tagline')}</Text>
      </View>
      <View style={styles.actions}>
        <Button
          label={translate('ui.auth.splash.getStarted')}
          onPress={() => navigation.navigate('Signup')}
        />
        <PressSurface
          aria-label={translate('ui.auth.splash.signInA11y')}
          onPress={() => navigation.navigate('Login')}
          radius={radius.pill}
          pressedOpacity={0.88}
          contentStyle={styles.signIn}
        >
          <Text style={styles.haveAccount}>
            {translate('ui.auth.splash.haveAccount')}{' '}
            <Text style={styles.signInWord}>{translate('ui.auth.splash.signIn')}</Text>
          </Text>
        </PressSurface>
      </View>
    </ScrollView>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: {
      flexGrow: 1,
    },
    brand: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: spacing.xl },
    name: { ...typography.display, marginTop: spacing.lg, textAlign: 'center' },
    tagline: {
      ...typography.body,
      // Two lines of like length on every phone, instead of a last word on its own on some.
      maxWidth: 260,
      marginTop: spacing.sm,
      color: colors.textSecondary,
      textAlign: 'center',
    },
    actions: { width: '100%', maxWidth: FORM_WIDTH, alignSelf: 'center', gap: spacing.sm },
    signIn: { minHeight: touch.min, alignItems: 'center', justifyContent: 'center' },
    haveAccount: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    signInWord: { fontFamily: fonts.bodyBold, color: colors.accentText },
  }),
);
