import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { TextLink } from '../../../ui/buttons/TextLink';
import { CheckboxField } from '../../../ui/fields/CheckboxField';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';

type ConsentCardProps = { consent: boolean; onChange: (consent: boolean) => void };

export function ConsentCard({ consent, onChange }: ConsentCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <View style={styles.card}>
      <Heading>{translate('ui.train.formAnalysis.consentTitle')}</Heading>
      <Text style={styles.text}>{translate('ui.train.formAnalysis.consentBody')}</Text>
      <CheckboxField
        checked={consent}
        onChange={onChange}
        label={translate('ui.train.formAnalysis.consentA11y')}
      >
        <Text style={styles.choice}>{translate('ui.train.formAnalysis.consentCheckbox')}</Text>
      </CheckboxField>
      <View style={styles.link}>
        <TextLink
          role="link"
          label={translate('ui.train.formAnalysis.privacyLink')}
          onPress={() => dispatch(openInTab('More', 'HelpArticle', { slug: 'form-clips' }))}
        />
      </View>
      <Text style={styles.steps}>{translate('ui.train.formAnalysis.captureSteps')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm + spacing.xs,
      padding: spacing.md,
      borderWidth: 1,
      borderRadius: radius.card,
      borderColor: colors.infoBorder,
      backgroundColor: colors.infoSurface,
    },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    choice: { ...typography.bodySmall, color: colors.textPrimary },
    link: { alignSelf: 'flex-start', paddingVertical: spacing.xs },
    steps: { ...typography.meta, color: colors.textMuted },
  }),
);
