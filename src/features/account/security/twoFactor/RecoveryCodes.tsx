import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../../ui/theme/theme';
import { CopyButton } from './CopyButton';

export function RecoveryCodes({ codes, onDone }: { codes: string[]; onDone: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const list = codes.join('\n');
  return (
    <>
      <Text style={styles.text}>{translate('ui.more.security.recoveryIntro')}</Text>
      <Text selectable style={styles.codes}>
        {list}
      </Text>
      <CopyButton label={translate('ui.more.security.copyCodes')} text={list} />
      <Button label={translate('ui.more.security.done')} onPress={onDone} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    codes: {
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceRaised,
      fontFamily: fonts.monoSemi,
      fontSize: 15,
      lineHeight: 24,
      letterSpacing: 1,
      color: colors.textPrimary,
    },
  }),
);
