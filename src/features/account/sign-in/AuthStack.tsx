import type { NavigationProp } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useEffect } from 'react';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SignInRoutes } from '../../../navigation/routes';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { LoginScreen } from './LoginScreen';
import { ResetPasswordScreen } from './ResetPasswordScreen';
import {
  clearStoredResetPasswordToken,
  getStoredResetPasswordToken,
  onResetPasswordToken,
} from './resetPasswordToken';
import { SignupScreen } from './SignupScreen';
import { SplashScreen } from './SplashScreen';
import { TwoFactorChallengeScreen } from './TwoFactorChallengeScreen';

const Stack = createNativeStackNavigator<SignInRoutes>();

export const AuthStack = () => {
  const translate = useTranslate();
  return (
    <Stack.Navigator
      initialRouteName="Splash"
      screenOptions={{ headerShown: false }}
      layout={({ navigation, children }) => <ResetLinks navigation={navigation}>{children}</ResetLinks>}
    >
      <Stack.Screen name="Splash" getComponent={() => SplashScreen} />
      <Stack.Screen
        name="Login"
        getComponent={() => LoginScreen}
        options={{ title: translate('auth.login.submit') }}
      />
      <Stack.Screen
        name="Signup"
        getComponent={() => SignupScreen}
        options={{ title: translate('auth.signup.title') }}
      />
      <Stack.Screen
        name="TwoFactorChallenge"
        getComponent={() => TwoFactorChallengeScreen}
        options={{ title: translate('auth.twoFactor.title') }}
      />
      <Stack.Screen
        name="ForgotPassword"
        getComponent={() => ForgotPasswordScreen}
        options={{ title: translate('auth.forgot.title') }}
      />
      <Stack.Screen
        name="ResetPassword"
        getComponent={() => ResetPasswordScreen}
        options={{ title: translate('auth.reset.title') }}
      />
    </Stack.Navigator>
  );
};

type ResetLinksProps = {
  navigation: Pick<NavigationProp<SignInRoutes>, 'navigate'>;
  children: ReactNode;
};

/** Opens the reset screen for a token that waits already and for every one that a link brings later. */
const ResetLinks = ({ navigation, children }: ResetLinksProps) => {
  useEffect(() => {
    let showing = true;
    const takeToken = async () => {
      const token = await getStoredResetPasswordToken().catch(() => null);
      if (!token || !showing) return;
      clearStoredResetPasswordToken().catch(() => {});
      navigation.navigate('ResetPassword', { token });
    };
    takeToken();
    const unsubscribe = onResetPasswordToken(takeToken);
    return () => {
      showing = false;
      unsubscribe();
    };
  }, [navigation]);
  return children;
};
