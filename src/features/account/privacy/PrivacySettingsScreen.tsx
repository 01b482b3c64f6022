import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Consent } from '../../../api/account/consents';
import { extractErrorMessage } from '../../../api/http/errors';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { ActionRow } from '../../../ui/settings/bold/ActionRow';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { ConsentsSection } from './ConsentsSection';
import type { WeightyConsent } from './consentTexts';
import { SharingSection } from './SharingSection';
import { useConsentChange } from './useConsentChange';
import { WithdrawSheet } from './WithdrawSheet';

type Props = NativeStackScreenProps<MoreRoutes, 'PrivacySettings'>;

export function PrivacySettingsScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const [showsConsents, setShowsConsents] = useState(false);
  const [withdrawing, setWithdrawing] = useState<WeightyConsent | null>(null);
  const { mutate: save, isPending, error } = useConsentChange();

  const change = ({ type, granted }: Pick<Consent, 'type' | 'granted'>) => {
    if (granted || type === 'marketing_emails') save({ type, granted });
    else setWithdrawing(type);
  };
  const withdraw = (type: WeightyConsent) => {
    setWithdrawing(null);
    const showWhatChanges = () => {
      if (navigation.isFocused()) navigation.navigate('ConsentWithdrawn', { type });
    };
    save({ type, granted: false }, { onSuccess: showWhatChanges });
  };
  return (
    <ScreenContainer title={translate('ui.more.privacySettings.title')} onBack={navigation.goBack}>
      <Card style={styles.card}>
        <Text style={styles.title}>{translate('ui.more.privacySettings.introTitle')}</Text>
        <Text style={styles.text}>{translate('ui.more.privacySettings.introBody')}</Text>
        <Text style={styles.text}>{translate('ui.more.privacySettings.neverShared')}</Text>
      </Card>
      <SharingSection />
      <ActionRow
        icon="shield-check"
        label={translate(
          showsConsents
            ? 'ui.more.privacySettings.consentRowHide'
            : 'ui.more.privacySettings.consentRowManage',
        )}
        onPress={() => setShowsConsents(!showsConsents)}
      />
      {showsConsents && <ConsentsSection disabled={isPending} onChange={change} />}
      <ActionRow
        icon="download"
        label={translate('ui.more.privacySettings.downloadData')}
        onPress={() => navigation.navigate('DownloadData')}
      />
      <Card variant="outlined" style={[styles.card, styles.deletion]}>
        <Text style={[styles.title, styles.danger]}>
          {translate('ui.more.privacySettings.deleteAccountTitle')}
        </Text>
        <Text style={styles.text}>{translate('ui.more.privacySettings.deleteAccountBody')}</Text>
        <Button
          variant="secondary"
          size="compact"
          label={translate('ui.more.privacySettings.deleteButton')}
          onPress={() => navigation.navigate('Security', { focus: 'delete' })}
          style={styles.delete}
        />
      </Card>
      <WithdrawSheet type={withdrawing} onWithdraw={withdraw} onClose={() => setWithdrawing(null)} />
      <ErrorText
        text={error && extractErrorMessage(error, translate('ui.more.privacySettings.savePreferenceError'))}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    deletion: { borderColor: colors.danger },
    danger: { color: colors.dangerText },
    delete: { alignSelf: 'flex-start', backgroundColor: colors.dangerSoft },
  }),
);
