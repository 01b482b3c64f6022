import { StyleSheet } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { Heading } from '../../../ui/text/Heading';
import { spacing, themed } from '../../../ui/theme/theme';
import { PasswordForm } from './PasswordForm';

export function DeleteAccountCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const { deleteAccount } = useAuth();
  return (
    <Card style={styles.card}>
      <Heading style={styles.title}>{translate('ui.more.security.deleteAccount')}</Heading>
      <PasswordForm
        reason={translate('ui.more.security.deleteFormBody')}
        action={translate('ui.more.security.deleteAccount')}
        confirm={(goOn) =>
          confirmAction(
            translate('ui.more.security.deleteConfirmTitle'),
            translate('ui.more.security.deleteConfirmBody'),
            translate('ui.more.security.deleteAccount'),
            goOn,
          )
        }
        request={(password) => deleteAccount({ password })}
        failureTitle={translate('ui.more.security.deleteErrorTitle')}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    title: { color: colors.dangerText },
  }),
);
