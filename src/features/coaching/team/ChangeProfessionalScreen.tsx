import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { refreshCoachPlanQueries } from '../../../api/coaching/coachPlan';
import { refreshSessions } from '../../../api/coaching/refreshSessions';
import { type ChangeRequest, submitChangeRequest } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { serviceTypeLabel } from '../../../lib/account/optionLabels';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { SelectCard } from '../../../ui/fields/SelectCard';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { spacing, themed } from '../../../ui/theme/theme';
import { BodyText } from '../page/BodyText';

type Props = NativeStackScreenProps<MoreRoutes, 'ChangeProfessional'>;

const REASONS = [
  ['schedule_conflict', 'ui.coaching.changeProfessional.reasonScheduleConflicts'],
  ['different_specialization', 'ui.coaching.changeProfessional.reasonDifferentSpecialization'],
  ['other', 'ui.coaching.changeProfessional.reasonOther'],
] as const;

/** Asks for somebody else in one service, and leads on to finding them. */
export function ChangeProfessionalScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const { relationshipId, professionalFullName: name, serviceType } = route.params;
  const [reason, setReason] = useState<ChangeRequest['reason'] | null>(null);
  const [note, setNote] = useState('');

  const { mutate: submit, isPending } = useMutation({
    mutationFn: (request: ChangeRequest) => submitChangeRequest(relationshipId, request),
    // From then on the professional sees nothing more, and no longer manages a plan. What has no session is paid back.
    onSettled: () => {
      void refreshSessions(cache);
      refreshCoachPlanQueries(cache, serviceType === 'fitness' ? 'training' : 'nutrition');
    },
    onSuccess: () => {
      if (!navigation.isFocused()) return;
      if (COACH_BROWSING_ENABLED) navigation.navigate('CoachDiscovery', { serviceType });
      else navigation.navigate('ProfessionalRelationship');
    },
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.coaching.changeProfessional.submitFailedTitle'),
        translate('ui.coaching.changeProfessional.submitFailedBody'),
      ),
  });
  return (
    <ScreenContainer title={translate('coaching.change.title')} onBack={navigation.goBack}>
      <Card style={styles.card}>
        <Heading style={styles.warning}>{translate('coaching.change.headsUp')}</Heading>
        <BodyText
          text={translate('ui.coaching.changeProfessional.otherRelationshipsNote', {
            service: serviceTypeLabel(serviceType),
            name,
          })}
        />
      </Card>
      <Card style={styles.card}>
        <BodyText text={translate('coaching.change.current')} />
        <Heading>{name}</Heading>
      </Card>
      <Heading>{translate('coaching.change.why')}</Heading>
      <View role="radiogroup" aria-label={translate('coaching.change.why')} style={styles.reasons}>
        {REASONS.map(([value, label]) => (
          <SelectCard
            key={value}
            title={translate(label)}
            selected={value === reason}
            onPress={() => setReason(value)}
          />
        ))}
      </View>
      {reason === 'other' && (
        <TextField
          multiline
          numberOfLines={3}
          label={translate('coaching.change.tellUsMore')}
          value={note}
          onChangeText={setNote}
        />
      )}
      <Button
        label={translate(
          serviceType === 'fitness'
            ? 'ui.coaching.changeProfessional.findNewFitnessCoach'
            : 'ui.coaching.changeProfessional.findNewNutritionCoach',
        )}
        loading={isPending}
        disabled={!reason}
        onPress={() => {
          if (reason) submit({ reason, ...(note.trim() && { note: note.trim() }) });
        }}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    warning: { color: colors.warningText },
    reasons: { gap: spacing.sm },
  }),
);
