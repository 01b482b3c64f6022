import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { TextField } from '../../../ui/fields/TextField';
import { authErrorMessage } from './authErrorMessage';
import { emailInput } from './emailInput';
import { SignInForm } from './SignInForm';
import { useFormRequest } from './useFormRequest';

export const LoginScreen = ({ navigation }: NativeStackScreenProps<SignInRoutes, 'Login'>) => {
  const translate = useTranslate();
  const { login } = useAuth();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInput>(null);

  const ready = email !== '' && password !== '';
  const { submit, loading, error, enterKey } = useFormRequest({
    ready,
    send: async () => {
      const answer = await login({ email, password });
      // An answer that comes late must not fetch back who has moved on.
      if (answer.twoFactorRequired && navigation.isFocused()) {
        navigation.navigate('TwoFactorChallenge', { twoFactorToken: answer.twoFactorToken });
      }
    },
    explain: (failure) => authErrorMessage(failure, 'login'),
  });

  return (
    <SignInForm
      title={translate('auth.login.title')}
      subtitle={translate('auth.login.subtitle')}
      error={error}
      actions={
        <>
          <Button
            label={translate('auth.login.submit')}
            onPress={submit}
            loading={loading}
            disabled={!ready}
          />
          <Button
            variant="text"
            label={translate('auth.login.forgot')}
            onPress={() => navigation.navigate('ForgotPassword')}
          />
        </>
      }
      footer={
        <Button
          variant="outlined"
          label={translate('auth.login.createAccount')}
          onPress={() => navigation.navigate('Signup')}
        />
      }
    >
      <TextField
        label={translate('auth.login.email')}
        value={email}
        onChangeText={setEmail}
        {...emailInput}
        {...enterKey(passwordField)}
      />
      <TextField
        ref={passwordField}
        secure
        label={translate('auth.login.password')}
        value={password}
        onChangeText={setPassword}
        autoCapitalize="none"
        autoComplete="current-password"
        {...enterKey()}
      />
    </SignInForm>
  );
};
