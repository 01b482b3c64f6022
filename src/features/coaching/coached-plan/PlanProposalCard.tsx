import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import {
  type PlanProposalView,
  planProposal,
  refreshCoachPlanQueries,
} from '../../../api/coaching/coachPlan';
import { extractErrorMessage } from '../../../api/http/errors';
import { acceptPlanProposal, declinePlanProposal, planProposalQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { CoachTag } from './CoachTag';

type PlanProposalCardProps = { onViewProgramme: (programmeId: string) => void };

type Answer = { proposal: PlanProposalView; accepted: boolean };

const saveAnswer = ({ proposal: { id }, accepted }: Answer) =>
  accepted ? acceptPlanProposal(id) : declinePlanProposal(id);

/** The coach's suggestion to switch to another programme, while one is waiting for an answer. */
export function PlanProposalCard({ onViewProgramme }: PlanProposalCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const { data } = useQuery(planProposalQuery());
  const answer = useMutation({
    mutationFn: saveAnswer,
    onSuccess: (_, { proposal, accepted }) => {
      if (accepted) {
        const programme = proposal.programmeName;
        toast.show(translate('coachPlan.proposalAccepted', { programme }), 'success');
      } else toast.show(translate('coachPlan.proposalDeclined'), 'info');
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translate('coachPlan.proposalFailed')), 'error'),
    onSettled: () => refreshCoachPlanQueries(cache, 'training'),
  });

  // A refresh that fails leaves the card: on a bad network, so does the answer that has to be given again.
  const proposal = planProposal(data);
  if (!proposal) return null;
  const { coachName, programmeId, programmeName, note, currentProgrammeName } = proposal;

  // An answer that is saved must not be given again while the card waits to be taken away.
  const answered = answer.isPending || (answer.isSuccess && answer.variables.proposal.id === proposal.id);
  const sending = (accepted: boolean) => answer.isPending && answer.variables.accepted === accepted;
  const accept = () =>
    confirmAction(
      translate('coachPlan.proposalConfirmTitle', { programme: programmeName }),
      translate('coachPlan.proposalConfirmBody'),
      translate('coachPlan.proposalAccept'),
      () => answer.mutate({ proposal, accepted: true }),
      false,
    );

  return (
    <Card style={styles.card}>
      <CoachTag />
      <Text role="heading" aria-level={2} style={styles.title}>
        {translate('coachPlan.proposalTitle', { coach: coachName, programme: programmeName })}
      </Text>
      {note && <Text style={styles.text}>{translate('coachPlan.coachNote', { note })}</Text>}
      <Text style={styles.text}>
        {currentProgrammeName
          ? translate('coachPlan.proposalKeepsCurrent', { programme: currentProgrammeName })
          : translate('coachPlan.proposalNothingChanges')}
      </Text>
      <View style={styles.link}>
        <TextLink
          role="link"
          label={translate('coachPlan.proposalView')}
          onPress={() => onViewProgramme(programmeId)}
        />
      </View>
      <View style={styles.answers}>
        <Button
          variant="secondary"
          size="compact"
          label={translate('coachPlan.proposalDecline')}
          loading={sending(false)}
          disabled={answered}
          onPress={() => answer.mutate({ proposal, accepted: false })}
          style={styles.answer}
        />
        <Button
          size="compact"
          label={translate('coachPlan.proposalAccept')}
          loading={sending(true)}
          disabled={answered}
          onPress={accept}
          style={styles.answer}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    title: { fontFamily: fonts.displayBold, fontSize: 18, lineHeight: 24, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    link: { alignItems: 'flex-start' },
    answers: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.sm },
    answer: { flex: 1 },
  }),
);
