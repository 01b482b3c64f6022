import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { consentsQuery, mayUseHealth } from '../../../api/account/consents';
import { type SharingFlags, sharingQuery } from '../../../api/account/sharing';
import { type CoachingRelationship, myTeamQuery } from '../../../api/coaching/relationships';
import type { translate as Translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Pill } from '../../../ui/cards/Pill';
import { spacing } from '../../../ui/theme/theme';
import { DetailRow } from '../page/DetailRow';
import { lacksSession } from '../page/lacksSession';
import { formatSessionTime } from '../page/sessionFormats';
import { ProfessionalHeader } from './ProfessionalHeader';
import { RequestState } from './RequestState';
import { useNextSession } from './useNextSession';

const AREAS = [
  ['steps', 'ui.coaching.professionalRelationship.shareSteps'],
  ['foodLogs', 'ui.coaching.professionalRelationship.shareFoodLogs'],
  ['sleepRecovery', 'ui.coaching.professionalRelationship.shareSleepRecovery'],
  ['workouts', 'ui.coaching.professionalRelationship.shareWorkouts'],
  ['bodyProgress', 'ui.coaching.professionalRelationship.shareBodyProgress'],
] as const;

/** What a professional can see, in words. */
const sharedAreas = (sharing: SharingFlags, translate: typeof Translate) =>
  AREAS.filter(([flag]) => sharing[flag])
    .map(([, key]) => translate(key))
    .join(', ') || translate('ui.coaching.professionalRelationship.nothingShared');

export function ActiveProfessional(relationship: CoachingRelationship) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { professionalId, professionalFullName: fullName, relationshipId } = relationship;
  const { data: team } = useQuery(myTeamQuery());
  const { data: sharing } = useQuery(sharingQuery());
  const { data: consents } = useQuery(consentsQuery());
  const sessions = team?.team.find((each) => each.relationshipId === relationshipId);
  const { session: next, hasProposal } = useNextSession(sessions);
  const changeSharing = translate('ui.coaching.professionalRelationship.changeSharing');
  const shared = sharing?.find((each) => each.professionalId === professionalId);
  return (
    <View style={styles.block}>
      <ProfessionalHeader {...relationship} />
      <Pill dot tone="success" label={translate('ui.coaching.professionalRelationship.active')} />
      {lacksSession(relationship) && <RequestState {...relationship} />}
      <DetailRow
        label={translate('ui.coaching.professionalRelationship.nextSession')}
        value={
          sessions?.nextSessionAt
            ? formatSessionTime(sessions.nextSessionAt)
            : team
              ? translate('ui.coaching.professionalRelationship.noneBooked')
              : '—'
        }
        onPress={next && (() => navigate('SessionSummary', { bookingId: next.id }))}
      />
      {hasProposal && <Pill tone="warning" icon="clock" label={translate('bookingChanges.proposal.badge')} />}
      {sessions?.lastSessionAt && (
        <DetailRow
          label={translate('ui.coaching.professionalRelationship.lastSession')}
          value={formatSessionTime(sessions.lastSessionAt)}
        />
      )}
      {shared && consents && (
        <DetailRow
          label={translate('ui.coaching.professionalRelationship.sharing')}
          value={
            mayUseHealth(consents)
              ? sharedAreas(shared, translate)
              : translate('ui.coaching.professionalRelationship.nothingShared')
          }
        />
      )}
      <View style={styles.row}>
        <Button
          size="compact"
          label={translate('ui.coaching.professionalRelationship.message')}
          accessibilityLabel={translate('coaching.booking.messageCoach', { name: fullName })}
          onPress={() => navigate('MessageThread', { professionalId, fullName })}
          style={styles.button}
        />
        <Button
          size="compact"
          variant="secondary"
          label={translate('ui.coaching.professionalRelationship.book')}
          accessibilityLabel={translate('ui.coaching.professionalRelationship.bookA11y', { name: fullName })}
          onPress={() => navigate('BookingServiceSelection', { professionalId })}
          style={styles.button}
        />
      </View>
      <View style={[styles.row, styles.links]}>
        <TextLink
          label={translate('ui.coaching.professionalRelationship.viewProfile')}
          spokenLabel={translate('ui.coaching.coachDiscovery.viewProfileA11y', { name: fullName })}
          onPress={() => navigate('CoachProfileDetail', { professionalId })}
        />
        <TextLink
          label={changeSharing}
          spokenLabel={`${changeSharing}, ${fullName}`}
          onPress={() => navigate('PrivacySettings')}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm + spacing.xs },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: { flexGrow: 1, flexBasis: 110 },
  links: { columnGap: spacing.lg, rowGap: spacing.md, paddingVertical: spacing.sm },
});
