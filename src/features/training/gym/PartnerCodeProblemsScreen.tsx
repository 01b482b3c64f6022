import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { OutlineButton } from '../../../ui/settings/plain/OutlineButton';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import type { Refusal } from './usePartnerCode';

/** The three refusals of a code; the one that just happened stands out. */
export function PartnerCodeProblemsScreen({
  navigation,
  route,
}: NativeStackScreenProps<MoreRoutes, 'PartnerCodeProblems'>) {
  const translate = useTranslate();
  const { reason, code } = route.params ?? {};
  const codeFor = (refusal: Refusal) => (refusal === reason ? code : undefined);
  const [unknown, expired] = [codeFor('not_found'), codeFor('expired')];
  return (
    <RecoverShell centered title={translate('ui.more.partnerCodeProblems.title')} onBack={navigation.goBack}>
      <GroupHeader>{translate('ui.more.partnerCodeProblems.heading')}</GroupHeader>
      <ProblemCard
        tone="warningText"
        stands={reason === 'not_found'}
        tag={translate('ui.more.partnerCodeProblems.notFoundTag')}
        text={
          unknown
            ? translate('ui.more.partnerCodeProblems.notFoundBodyCode', { code: unknown })
            : translate('ui.more.partnerCodeProblems.notFoundBody')
        }
      />
      <ProblemCard
        tone="dangerText"
        stands={reason === 'expired'}
        tag={translate('ui.more.partnerCodeProblems.expiredTag')}
        text={
          expired
            ? translate('ui.more.partnerCodeProblems.expiredBodyCode', { code: expired })
            : translate('ui.more.partnerCodeProblems.expiredBody')
        }
      />
      <ProblemCard
        tone="accentText"
        stands={reason === 'already_linked'}
        tag={translate('ui.more.partnerCodeProblems.alreadyLinkedTag')}
        text={translate('ui.more.partnerCodeProblems.alreadyLinkedBody')}
      />
      <Button
        label={translate('ui.more.partnerCodeProblems.tryAnother')}
        onPress={() => navigation.navigate('PartnerCode', undefined, { pop: true })}
      />
      <OutlineButton
        label={translate('ui.more.partnerCodeProblems.contactSupport')}
        onPress={() => navigation.navigate('Support')}
      />
    </RecoverShell>
  );
}

type ProblemCardProps = {
  tone: 'warningText' | 'dangerText' | 'accentText';
  stands: boolean;
  tag: string;
  text: string;
};

function ProblemCard({ tone, stands, tag, text }: ProblemCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <Card style={[styles.card, stands && { borderColor: colors[tone] }]}>
      <Text style={[styles.tag, { color: colors[tone] }]}>{tag}</Text>
      <Text style={styles.text}>{text}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs, borderWidth: 1.5, borderColor: colors.border },
    tag: typography.h3,
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
