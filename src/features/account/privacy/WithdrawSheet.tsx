import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { CONSENT_TEXTS, type WeightyConsent } from './consentTexts';

type WithdrawSheetProps = {
  /** Open as long as there is one. */
  type: WeightyConsent | null;
  onWithdraw: (type: WeightyConsent) => void;
  onClose: () => void;
};

export function WithdrawSheet({ type, onWithdraw, onClose }: WithdrawSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const shown = useLastNonNull(type);
  return (
    <BottomSheet
      visible={type !== null}
      title={translate('ui.more.privacySettings.withdrawSheetTitle')}
      gap={spacing.md}
      onClose={onClose}
    >
      {shown && (
        <>
          <Text style={styles.text}>
            {translate('ui.more.privacySettings.withdrawSheetBody', {
              consent: translate(CONSENT_TEXTS[shown].title),
            })}
          </Text>
          <Button
            label={translate('ui.more.privacySettings.withdrawButton')}
            onPress={() => onWithdraw(shown)}
          />
          <Button
            variant="secondary"
            label={translate('ui.more.privacySettings.keepItOn')}
            onPress={onClose}
          />
        </>
      )}
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ text: { ...typography.bodySmall, color: colors.textSecondary } }),
);
