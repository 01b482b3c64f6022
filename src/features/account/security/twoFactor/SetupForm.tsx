import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { TwoFactorSetup } from '../../../../api/account/twoFactor';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { TextField } from '../../../../ui/fields/TextField';
import { ErrorText } from '../../../../ui/text/ErrorText';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { CopyButton } from './CopyButton';
import { useEnableTwoFactor } from './useEnableTwoFactor';

const CODE_LENGTH = 6;

type SetupFormProps = {
  setup: TwoFactorSetup;
  onEnabled: (recoveryCodes: string[]) => void;
  onCancel: () => void;
};

export function SetupForm({ setup, onEnabled, onCancel }: SetupFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [code, setCode] = useState('');
  const { mutate: enable, isPending: isEnabling, error } = useEnableTwoFactor(onEnabled);
  const digits = code.replace(/\s/g, '');
  const isReady = digits.length === CODE_LENGTH;
  const submit = () => {
    if (isReady && !isEnabling) enable({ code: digits });
  };
  return (
    <>
      <Text style={styles.text}>{translate('ui.more.security.scanIntro')}</Text>
      <View accessible role="img" aria-label={translate('ui.more.security.qrA11y')} style={styles.panel}>
        <Image aria-hidden source={{ uri: setup.qrCodeDataUrl }} style={styles.picture} />
      </View>
      <Text style={styles.text}>{translate('ui.more.security.cantScan')}</Text>
      <View style={styles.secretRow}>
        <Text selectable style={styles.secret}>
          {setup.secret}
        </Text>
        <CopyButton label={translate('ui.more.security.copy')} text={setup.secret} />
      </View>
      <TextField
        label={translate('ui.more.security.codePlaceholder')}
        inputMode="numeric"
        autoComplete="one-time-code"
        // Authenticator apps show it as "123 456".
        maxLength={CODE_LENGTH + 1}
        value={code}
        onChangeText={setCode}
        onSubmitEditing={submit}
      />
      <ErrorText text={error && extractErrorMessage(error, translate('ui.more.security.incorrectCode'))} />
      <Button
        label={translate('ui.more.security.enable')}
        disabled={!isReady}
        loading={isEnabling}
        onPress={submit}
      />
      <Button
        variant="secondary"
        label={translate('ui.more.security.cancel')}
        // It may be on by now: only the answer tells the recovery codes.
        disabled={isEnabling}
        onPress={onCancel}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    // Cameras read dark squares on white, whatever the theme.
    panel: { alignSelf: 'center', padding: spacing.sm, borderRadius: radius.md, backgroundColor: '#FFFFFF' },
    picture: { width: 200, height: 200 },
    secretRow: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    secret: {
      flexShrink: 1,
      fontFamily: fonts.monoSemi,
      fontSize: 14,
      letterSpacing: 1,
      color: colors.textPrimary,
    },
  }),
);
