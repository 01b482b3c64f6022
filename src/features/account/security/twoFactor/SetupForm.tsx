import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { enableTwoFactor, type TwoFactorSetup } from '../../../../api/account/twoFactor';
import { extractErrorMessage, isOutcomeUnknown, reuseKeyOnRetry } from '../../../../api/http/errors';
import { useAuth } from '../../../../auth/AuthProvider';
import { profileInTime } from '../../../../auth/sessionRequests';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { TextField } from '../../../../ui/fields/TextField';
import { ErrorText } from '../../../../ui/text/ErrorText';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { CopyButton } from './CopyButton';

const CODE_LENGTH = 6;

type SetupFormProps = {
  setup: TwoFactorSetup;
  onEnabled: (recoveryCodes: string[]) => void;
  onCancel: () => void;
};

export function SetupForm({ setup, onEnabled, onCancel }: SetupFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { refreshUser } = useAuth();
  const [code, setCode] = useState('');
  /** The code whose answer was lost, whatever the member has typed since. */
  const unanswered = useRef<string | null>(null);
  const { mutate, isPending, error } = useMutation({
    mutationFn: (sent: string) => reuseKeyOnRetry(() => enableTwoFactor({ code: sent })),
    onSuccess: ({ recoveryCodes }) => onEnabled(recoveryCodes),
    onError: (failure, sent) => {
      if (isOutcomeUnknown(failure)) unanswered.current = sent;
    },
    // Also after a failure: it may be on, with only the answer lost.
    onSettled: () => {
      refreshUser().catch(() => {});
    },
  });
  const { mutate: cancel, isPending: isCancelling } = useMutation({
    // With only the answer lost it is on, and whoever left now would never see the recovery codes.
    mutationFn: async () => {
      const sent = unanswered.current;
      unanswered.current = null;
      return sent !== null && (await profileInTime()).user.twoFactorEnabled ? sent : null;
    },
    onSuccess: (sent) => (sent === null ? onCancel() : mutate(sent)),
    onError: onCancel,
  });
  const isReady = code.trim().length === CODE_LENGTH;
  const enable = () => {
    if (isReady && !isPending) mutate(code);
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
        maxLength={CODE_LENGTH}
        value={code}
        onChangeText={setCode}
        onSubmitEditing={enable}
      />
      <ErrorText text={error && extractErrorMessage(error, translate('ui.more.security.incorrectCode'))} />
      <Button
        label={translate('ui.more.security.enable')}
        disabled={!isReady}
        loading={isPending}
        onPress={enable}
      />
      <Button
        variant="secondary"
        label={translate('ui.more.security.cancel')}
        // It may be on by now: only the answer tells the recovery codes.
        disabled={isPending}
        loading={isCancelling}
        onPress={() => cancel()}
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
