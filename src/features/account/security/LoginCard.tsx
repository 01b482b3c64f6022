import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { extractErrorMessage } from '../../../api/http/errors';
import { useAuth } from '../../../auth/AuthProvider';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { MIN_PASSWORD_LENGTH } from '../../../lib/account/minPasswordLength';
import { Button } from '../../../ui/buttons/Button';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { TextField } from '../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { SecurityCard } from './SecurityCard';

export function LoginCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const { user, changePassword } = useAuth();
  const [isOpen, setIsOpen] = useState(false);
  const [currentPassword, setCurrentPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');

  const isReady =
    currentPassword !== '' && newPassword.length >= MIN_PASSWORD_LENGTH && confirmation === newPassword;
  const { mutate, isPending, error } = useMutation({
    mutationFn: () => changePassword({ currentPassword, newPassword }),
    onSuccess: () =>
      showNotice(
        translateNow('ui.more.security.passwordChangedTitle'),
        translateNow('ui.more.security.passwordChangedBody'),
        { outlastsSignOut: true },
      ),
  });
  const save = () => {
    if (isReady && !isPending) mutate();
  };
  const enterKey = useEnterToNextField(['current', 'new', 'confirmation'], save);
  const hidden = { secure: true, autoCapitalize: 'none' } as const;
  return (
    <SecurityCard
      icon="lock"
      tone="accent"
      title={translate('ui.more.security.login')}
      subtitle={translate('ui.more.security.loginSubtitle', { email: user?.email ?? '' })}
    >
      <Button
        variant="secondary"
        label={translate(isOpen ? 'ui.more.security.cancel' : 'ui.more.security.changePassword')}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <>
          <TextField
            {...hidden}
            {...enterKey('current')}
            label={translate('ui.more.security.currentPasswordPlaceholder')}
            autoComplete="current-password"
            value={currentPassword}
            onChangeText={setCurrentPassword}
          />
          <TextField
            {...hidden}
            {...enterKey('new')}
            label={translate('ui.more.security.newPasswordPlaceholder')}
            autoComplete="new-password"
            value={newPassword}
            onChangeText={setNewPassword}
          />
          <TextField
            {...hidden}
            {...enterKey('confirmation')}
            label={translate('ui.more.security.confirmPasswordPlaceholder')}
            autoComplete="new-password"
            value={confirmation}
            onChangeText={setConfirmation}
          />
          <ErrorText
            text={error && extractErrorMessage(error, translate('ui.more.security.changePasswordError'))}
          />
          <Text style={styles.note}>{translate('ui.more.security.signedOutNote')}</Text>
          <Button
            label={translate('ui.more.security.saveNewPassword')}
            disabled={!isReady}
            loading={isPending}
            onPress={save}
          />
        </>
      )}
    </SecurityCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ note: { ...typography.meta, color: colors.textSecondary } }),
);
