import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { copyText } from '../../../platform/clipboard';
import { Button } from '../../../ui/buttons/Button';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';

const TOLD_MS = 2000;

export function InviteCode({ code }: { code: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isCopied, setIsCopied] = useState(false);
  const copy = async () => {
    try {
      await copyText(code);
    } catch {
      return; // The button goes on saying "Copy", and the code can be selected.
    }
    setIsCopied(true);
    setTimeout(() => setIsCopied(false), TOLD_MS);
  };
  return (
    <View style={styles.box}>
      <Text style={styles.caption}>{translate('ui.more.referral.codeLabel')}</Text>
      <View style={styles.row}>
        <Text selectable style={styles.code}>
          {code}
        </Text>
        <Button
          size="compact"
          variant="secondary"
          label={translate(isCopied ? 'ui.more.referral.copied' : 'ui.more.referral.copy')}
          accessibilityLabel={translate(
            isCopied ? 'ui.more.referral.codeCopiedA11y' : 'ui.more.referral.copyCodeA11y',
          )}
          onPress={copy}
        />
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: {
      gap: spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.accent,
      borderRadius: radius.card,
      backgroundColor: colors.accentSoft,
    },
    caption: { ...typography.meta, color: colors.onPrimaryContainer },
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    code: {
      flexShrink: 1,
      fontFamily: fonts.mono,
      fontSize: 24,
      lineHeight: 32,
      letterSpacing: 1.5,
      color: colors.onPrimaryContainer,
    },
  }),
);
