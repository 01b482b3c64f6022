import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { sharingQuery } from '../../../api/account/sharing';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { guidanceRequestsQuery } from '../../../api/coaching/guidance';
import {
  type CoachingRelationship,
  myTeamQuery,
  relationshipStatusQuery,
} from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { usePullToRefresh } from '../../../ui/screen/usePullToRefresh';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { useFindProfessional } from '../page/useFindProfessional';
import { MatchRequestCard } from '../requests/match/MatchRequestCard';
import { isOpen } from '../requests/match/matchStatus';
import { ActiveProfessional } from './ActiveProfessional';
import { NoProfessionals } from './NoProfessionals';
import { OpenRequest } from './OpenRequest';
import { RelationshipStatus } from './RelationshipStatus';
import { RequestRow } from './RequestRow';
import { groupRelationships, opensScreen } from './relationshipGroups';
import { TeamLinks } from './TeamLinks';

type Props = NativeStackScreenProps<MoreRoutes, 'ProfessionalRelationship'>;

/** Where a member finds the professionals they work with, and what has become of their requests. */
export function ProfessionalRelationshipScreen({ navigation }: Props) {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  const answer = useQuery(relationshipStatusQuery());
  const team = useQuery(myTeamQuery());
  const sharing = useQuery(sharingQuery());
  const matches = useQuery(guidanceRequestsQuery());
  const pull = usePullToRefresh([answer, team, sharing, matches]);
  const match = matches.data?.find(isOpen);
  // Whoever has asked no professional may have asked for a match.
  const needed = answer.data?.relationships.length ? [answer] : [answer, matches];
  const failed = needed.find(shouldShowError);
  const isKnown = !failed && needed.every(({ data }) => data !== undefined);
  const relationships = isKnown ? answer.data?.relationships : undefined;
  const hasAny = Boolean(relationships?.length);
  return (
    <ScreenContainer
      title={translate('coaching.title')}
      subtitle={hasAny ? translate('coaching.subtitle') : undefined}
      onBack={navigation.goBack}
      {...(relationships && pull)}
    >
      {failed && (
        <>
          <ErrorState onRetry={failed.refetch} />
          <TeamLinks areLost />
        </>
      )}
      {!failed && !relationships && <PageSpinner belowHeader />}
      {relationships && (
        <>
          {match?.status === 'open' && (
            <>
              <Heading>{translate('guidance.yourRequest')}</Heading>
              <MatchRequestCard request={match} />
            </>
          )}
          {hasAny && <Relationships relationships={relationships} />}
          {!hasAny && !match && <NoProfessionals />}
          <TeamLinks relationships={relationships} />
          {hasAny && (
            <Button
              variant="secondary"
              label={translate('coaching.team.findCoach')}
              onPress={() => findProfessional()}
            />
          )}
          {COACH_BROWSING_ENABLED && (
            <Button
              variant="secondary"
              label={translate(
                match
                  ? 'ui.coaching.professionalRelationship.viewRequest'
                  : 'ui.coaching.professionalRelationship.askToMatch',
              )}
              onPress={() => navigation.navigate('RequestGuidance')}
            />
          )}
        </>
      )}
    </ScreenContainer>
  );
}

const SERVICES = ['fitness', 'nutrition'] as const;

function Relationships({ relationships }: { relationships: CoachingRelationship[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { active, open, earlier } = groupRelationships(relationships);
  return (
    <>
      {SERVICES.map((service) => {
        const isOfService = ({ serviceType }: CoachingRelationship) => serviceType === service;
        const blocks = [
          ...active
            .filter(isOfService)
            .map((each) => <ActiveProfessional key={each.relationshipId} {...each} />),
          ...open
            .filter(isOfService)
            .map((each) =>
              opensScreen(each) ? (
                <OpenRequest key={each.relationshipId} {...each} />
              ) : (
                <RelationshipStatus key={each.relationshipId} {...each} />
              ),
            ),
        ];
        return blocks.length ? (
          <Card key={service} style={styles.service}>
            <Text role="heading" aria-level={2} style={styles.serviceName}>
              {translate(`ui.coaching.professionalRelationship.${service}`)}
            </Text>
            {blocks.map((block, index) => (
              <View key={block.key} style={index > 0 && styles.nextBlock}>
                {block}
              </View>
            ))}
          </Card>
        ) : null;
      })}
      {earlier.length > 0 && <Heading>{translate('coaching.relationship.earlier')}</Heading>}
      {earlier.map((each) =>
        opensScreen(each) ? (
          <RequestRow key={each.relationshipId} {...each} />
        ) : (
          <Card key={each.relationshipId}>
            <RelationshipStatus {...each} />
          </Card>
        ),
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    service: { gap: spacing.md },
    nextBlock: { paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
    serviceName: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.accentText },
  }),
);
