import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { extractErrorMessage } from '../../../api/http/errors';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { PlainInput } from './PlainInput';
import { SignInForm } from './SignInForm';
import { useFormRequest } from './useFormRequest';

type Props = NativeStackScreenProps<SignInRoutes, 'TwoFactorChallenge'>;

export const TwoFactorChallengeScreen = ({ navigation, route }: Props) => {
  const translate = useTranslate();
  const { completeTwoFactorLogin } = useAuth();
  const [code, setCode] = useState('');

  const ready = code.trim() !== '';
  const { submit, loading, error, enterKey } = useFormRequest({
    ready,
    send: () => completeTwoFactorLogin(route.params.twoFactorToken, code.trim()),
    explain: (failure) => extractErrorMessage(failure, translate('ui.auth.twoFactorChallenge.incorrectCode')),
  });

  return (
    <SignInForm
      title={translate('auth.twoFactor.title')}
      subtitle={translate('auth.twoFactor.subtitle')}
      error={error}
      actions={
        <>
          <Button
            label={translate('auth.twoFactor.submit')}
            onPress={submit}
            loading={loading}
            disabled={!ready}
          />
          <Button
            variant="text"
            label={translate('auth.twoFactor.backToLogin')}
            onPress={() => navigation.popTo('Login')}
          />
        </>
      }
    >
      <PlainInput
        placeholder={translate('auth.twoFactor.code')}
        value={code}
        onChangeText={setCode}
        autoFocus
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="one-time-code"
        style={{ minHeight: 52, letterSpacing: 2 }}
        {...enterKey()}
      />
    </SignInForm>
  );
};
