import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';

type PasswordFormProps = {
  /** What the password is asked for. */
  reason: string;
  action: string;
  /** Asks once more before anything is sent. */
  confirm?: (goOn: () => void) => void;
  request: (password: string) => Promise<unknown>;
  /** What it says when the server refuses. */
  failureTitle: string;
};

/** Whoever finds the phone unlocked gets no further than this. */
export function PasswordForm({ reason, action, confirm, request, failureTitle }: PasswordFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [password, setPassword] = useState('');
  const { mutate: send, isPending } = useMutation({
    mutationFn: () => request(password),
    onSuccess: () => setPassword(''),
    onError: (failure) => showFailure(failure, failureTitle, translate('ui.more.security.checkPassword')),
  });
  const submit = () => {
    if (!password || isPending) return;
    if (confirm) confirm(send);
    else send();
  };
  return (
    <>
      <Text style={styles.reason}>{reason}</Text>
      <TextField
        secure
        label={translate('ui.more.security.passwordPlaceholder')}
        autoCapitalize="none"
        autoComplete="current-password"
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
      />
      <Button variant="secondary" label={action} disabled={!password} loading={isPending} onPress={submit} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ reason: { ...typography.bodySmall, color: colors.textSecondary } }),
);
