import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { linkPartnerCode } from '../../../api/training/partner';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { MIN_PASSWORD_LENGTH } from '../../../lib/account/minPasswordLength';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import {
  clearStoredAcquisitionContext,
  describeAcquisitionContext,
  getStoredAcquisitionContext,
  gymCodeFromContext,
} from './acquisitionContext';
import { authErrorMessage } from './authErrorMessage';
import { emailInput } from './emailInput';
import { SignInForm } from './SignInForm';
import { useFormRequest } from './useFormRequest';

export const SignupScreen = ({ navigation }: NativeStackScreenProps<SignInRoutes, 'Signup'>) => {
  const styles = useStyles();
  const translate = useTranslate();
  const { signup } = useAuth();
  const [fullName, setFullName] = useState('');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [referralCode, setReferralCode] = useState('');
  const [acquisitionContext, setAcquisitionContext] = useState<string | null>(null);
  const emailField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const referralField = useRef<TextInput>(null);

  useEffect(() => {
    getStoredAcquisitionContext().then(setAcquisitionContext, () => {});
  }, []);
  const invitation =
    PARTNER_PROGRAMS_ENABLED && acquisitionContext ? describeAcquisitionContext(acquisitionContext) : null;

  const ready = fullName !== '' && email !== '' && password.length >= MIN_PASSWORD_LENGTH;
  const { submit, loading, error, enterKey } = useFormRequest({
    ready,
    send: async () => {
      try {
        await signup({ fullName, email, password, referralCode, acquisitionContext });
        const gymCode = PARTNER_PROGRAMS_ENABLED ? gymCodeFromContext(acquisitionContext) : null;
        // The account stands, with or without its gym, which can be joined later.
        if (gymCode) await linkPartnerCode(gymCode).catch(() => {});
      } finally {
        // An invitation counts for one attempt; a phone that can't delete it must not stop the next one.
        await clearStoredAcquisitionContext().catch(() => {});
      }
    },
    explain: (failure) => authErrorMessage(failure, 'signup'),
  });

  return (
    <SignInForm
      title={translate('auth.signup.title')}
      subtitle={translate('auth.signup.subtitle')}
      error={error}
      actions={
        <Button
          label={translate('auth.signup.submit')}
          onPress={submit}
          loading={loading}
          disabled={!ready}
        />
      }
      footer={
        <Button
          variant="text"
          label={translate('auth.signup.haveAccount')}
          onPress={() => navigation.popTo('Login')}
        />
      }
    >
      {invitation ? <Text style={styles.invitation}>{invitation}</Text> : null}
      <TextField
        label={translate('auth.signup.fullName')}
        value={fullName}
        onChangeText={setFullName}
        autoCapitalize="words"
        autoComplete="name"
        {...enterKey(emailField)}
      />
      <TextField
        ref={emailField}
        label={translate('auth.signup.email')}
        value={email}
        onChangeText={setEmail}
        {...emailInput}
        {...enterKey(passwordField)}
      />
      <TextField
        ref={passwordField}
        secure
        label={translate('auth.signup.password')}
        accessibilityLabel={translate('auth.signup.passwordA11y')}
        value={password}
        onChangeText={setPassword}
        autoCapitalize="none"
        autoComplete="new-password"
        {...enterKey(referralField)}
      />
      <TextField
        ref={referralField}
        label={translate('auth.signup.referral')}
        accessibilityLabel={translate('auth.signup.referralA11y')}
        value={referralCode}
        onChangeText={setReferralCode}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        {...enterKey()}
      />
    </SignInForm>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    invitation: {
      ...typography.bodySmall,
      padding: spacing.md,
      borderRadius: radius.card,
      backgroundColor: colors.accentSoft,
      color: colors.accentText,
    },
  }),
);
