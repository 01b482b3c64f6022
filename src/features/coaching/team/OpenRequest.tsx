import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import type { translate as Translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatReplyBy } from '../../../lib/coaching/bookingDays';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Pill, type PillProps } from '../../../ui/cards/Pill';
import { spacing } from '../../../ui/theme/theme';
import { DetailRow } from '../flow/DetailRow';
import { firstName } from '../flow/firstName';
import { ProfessionalHeader } from './ProfessionalHeader';
import { requestSummary } from './relationshipGroups';

const badge = (
  { status, stuck, payBy, professionalFullName }: CoachingRelationship,
  translate: typeof Translate,
): Required<Pick<PillProps, 'label' | 'tone'>> => {
  const name = firstName(professionalFullName);
  if (stuck || status === 'activation_failed') {
    return { tone: 'danger', label: translate('ui.coaching.professionalRelationship.bookingDidntFinish') };
  }
  if (status === 'accepted') {
    return {
      tone: 'success',
      label: payBy
        ? translate('ui.coaching.professionalRelationship.acceptedPayBy', {
            name,
            when: formatReplyBy(payBy),
          })
        : translate('ui.coaching.professionalRelationship.acceptedPayToBook', { name }),
    };
  }
  return {
    tone: 'warning',
    label:
      status === 'awaiting_payment'
        ? translate('ui.coaching.professionalRelationship.paymentNotFinished')
        : translate('ui.coaching.professionalRelationship.waitingFor', { name }),
  };
};

/** A request that something can be done about. */
export function OpenRequest(relationship: CoachingRelationship) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { label, tone } = badge(relationship, translate);
  const summary = requestSummary(relationship);
  return (
    <View style={styles.block}>
      <ProfessionalHeader {...relationship} />
      <Pill dot tone={tone} label={label} />
      {summary ? (
        <DetailRow label={translate('ui.coaching.professionalRelationship.request')} value={summary} />
      ) : null}
      <Button
        size="compact"
        label={translate('ui.coaching.professionalRelationship.viewRequest')}
        accessibilityLabel={translate('ui.coaching.professionalRelationship.requestRowA11y', {
          name: relationship.professionalFullName,
          state: label,
        })}
        onPress={() => navigate('RequestStatus', { relationshipId: relationship.relationshipId })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: spacing.sm + spacing.xs } });
