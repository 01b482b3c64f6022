import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { resetPasswordRequest } from '../../../api/account/auth';
import { extractErrorCode, extractErrorMessage, isRefusal } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import { MIN_PASSWORD_LENGTH } from '../../../lib/account/minPasswordLength';
import type { SignInRoutes } from '../../../navigation/routes';
import { Button } from '../../../ui/buttons/Button';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { PlainInput } from './PlainInput';
import { SignInForm } from './SignInForm';
import { useFormRequest } from './useFormRequest';

type Props = NativeStackScreenProps<SignInRoutes, 'ResetPassword'>;

/** A newer link begins anew: what the former one led to, such as its error, says nothing about it. */
export const ResetPasswordScreen = (props: Props) => (
  <ResetPasswordForm key={props.route.params.token} {...props} />
);

const ResetPasswordForm = ({ navigation, route }: Props) => {
  const styles = useStyles();
  const translate = useTranslate();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const confirmationField = useRef<TextInput>(null);
  const unanswered = useRef<string | null>(null);

  const toLogin = () => navigation.reset({ routes: [{ name: 'Login' }] });
  const ready = password === confirmation && password.length >= MIN_PASSWORD_LENGTH;
  const { submit, loading, error, enterKey } = useFormRequest({
    ready,
    send: async () => {
      try {
        await resetPasswordRequest({ token: route.params.token, newPassword: password });
      } catch (failure) {
        // A link works once: if only the answer to the last try was lost, this password is set already.
        const isSet = unanswered.current === password && extractErrorCode(failure) === 'invalid_reset_token';
        if (!isRefusal(failure)) unanswered.current = password;
        if (!isSet) throw failure;
      }
      // Whoever didn't wait may be typing into the next form already.
      if (navigation.isFocused()) toLogin();
    },
    explain: (failure) => extractErrorMessage(failure, translate('ui.auth.resetPassword.invalidLink')),
  });

  return (
    <SignInForm
      title={translate('auth.reset.title')}
      subtitle={translate('auth.reset.subtitle')}
      error={error}
      actions={
        <>
          <Button
            label={translate('auth.reset.submit')}
            onPress={submit}
            loading={loading}
            disabled={!ready}
          />
          <Button variant="text" label={translate('auth.reset.backToLogin')} onPress={toLogin} />
        </>
      }
    >
      <PlainInput
        placeholder={translate('auth.reset.password')}
        aria-label={translate('auth.reset.passwordA11y')}
        value={password}
        onChangeText={setPassword}
        autoFocus
        secureTextEntry
        autoCapitalize="none"
        autoComplete="new-password"
        {...enterKey(confirmationField)}
      />
      <PlainInput
        ref={confirmationField}
        placeholder={translate('auth.reset.confirm')}
        aria-label={translate('auth.reset.confirmA11y')}
        value={confirmation}
        onChangeText={setConfirmation}
        secureTextEntry
        autoCapitalize="none"
        autoComplete="new-password"
        {...enterKey()}
      />
      {confirmation !== '' && confirmation !== password ? (
        <Text style={styles.mismatch}>{translate('auth.reset.mismatch')}</Text>
      ) : null}
    </SignInForm>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({ mismatch: { ...typography.bodySmall, color: colors.dangerText } }),
);
