import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { forgotPasswordRequest } from '../../../api/account/auth';
import { extractErrorMessage } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { emailInput } from './emailInput';
import { PlainInput } from './PlainInput';
import { SignInForm } from './SignInForm';
import { useFormRequest } from './useFormRequest';

export const ForgotPasswordScreen = ({
  navigation,
}: NativeStackScreenProps<SignInRoutes, 'ForgotPassword'>) => {
  const translate = useTranslate();
  const [email, setEmail] = useState('');
  const [outcome, setOutcome] = useState<'sent' | 'notSent' | null>(null);

  const address = email.trim();
  const { submit, loading, error, enterKey } = useFormRequest({
    ready: address !== '',
    send: async () => setOutcome((await forgotPasswordRequest(address)).emailSent ? 'sent' : 'notSent'),
    explain: (failure) => extractErrorMessage(failure, translate('ui.auth.forgotPassword.genericError')),
  });
  const backToLogin = () => navigation.popTo('Login');

  if (outcome) {
    return (
      <SignInForm
        title={translate('auth.forgot.sentTitle')}
        subtitle={
          outcome === 'sent'
            ? translate('auth.forgot.sent', { email: address })
            : translate('auth.forgot.notSent')
        }
        actions={<Button label={translate('auth.forgot.backToLogin')} onPress={backToLogin} />}
      />
    );
  }
  return (
    <SignInForm
      title={translate('auth.forgot.title')}
      subtitle={translate('auth.forgot.subtitle')}
      error={error}
      actions={
        <>
          <Button
            label={translate('auth.forgot.submit')}
            onPress={submit}
            loading={loading}
            disabled={address === ''}
          />
          <Button variant="text" label={translate('auth.forgot.backToLogin')} onPress={backToLogin} />
        </>
      }
    >
      <PlainInput
        placeholder={translate('auth.forgot.email')}
        value={email}
        onChangeText={setEmail}
        autoFocus
        {...emailInput}
        {...enterKey()}
      />
    </SignInForm>
  );
};
