import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type DirectoryChoice, professionalsQuery } from '../../../../api/coaching/professionals';
import { relationshipStatusQuery } from '../../../../api/coaching/relationships';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { useOpenedAgain } from '../../../../navigation/useOpenedAgain';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { LearnMoreLink } from '../../../../ui/learnMore/LearnMoreLink';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { ErrorState } from '../../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Text } from '../../../../ui/text/Text';
import { fonts, themed, typography } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { secondAction } from './cardContent';
import { DirectoryFilters } from './DirectoryFilters';
import { MatchCard } from './MatchCard';
import { ProfessionalCard } from './ProfessionalCard';

type Props = NativeStackScreenProps<MoreRoutes, 'CoachDiscovery'>;

export function CoachDiscoveryScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const [choice, setChoice] = useState<DirectoryChoice>({
    service: route.params?.serviceType ?? 'all',
    search: '',
    sort: 'experience',
    gender: 'any',
    language: 'any',
  });
  useOpenedAgain(route.params, ({ serviceType }) => {
    if (serviceType) setChoice({ ...choice, service: serviceType });
  });
  return (
    <ScreenContainer title={translate('ui.coaching.coachDiscovery.title')} onBack={navigation.goBack}>
      <BodyText text={translate('ui.coaching.coachDiscovery.intro')} />
      <LearnMoreLink topic="coach_requests" />
      <DirectoryFilters choice={choice} onChange={(change) => setChoice({ ...choice, ...change })} />
      <Results choice={choice} navigation={navigation} />
      <MatchCard onPress={() => navigation.navigate('RequestGuidance')} />
      <Button
        size="compact"
        variant="secondary"
        label={translate('coaching.discovery.findTeam')}
        onPress={() => navigation.navigate('MyProfessionalTeam')}
      />
    </ScreenContainer>
  );
}

function Results({ choice, navigation }: { choice: DirectoryChoice } & Pick<Props, 'navigation'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const professionals = useQuery(professionalsQuery(choice));
  const { data: status } = useQuery(relationshipStatusQuery());

  if (shouldShowError(professionals)) return <ErrorState onRetry={professionals.refetch} />;
  if (professionals.isPending) {
    return (
      <Card>
        <Text style={styles.loading}>{translate('coaching.discovery.loading')}</Text>
      </Card>
    );
  }
  const items = professionals.data?.items ?? [];
  if (!items.length) {
    return (
      <EmptyState
        title={translate('coaching.discovery.emptyTitle')}
        subtitle={translate('coaching.discovery.emptySubtitle')}
      />
    );
  }
  return (
    <>
      <Text role="heading" aria-level={2} aria-live="polite" style={styles.heading}>
        {translate('ui.coaching.coachDiscovery.onlineProfessionals', { total: items.length })}
      </Text>
      {items.map((professional) => {
        const { id: professionalId } = professional;
        const action = secondAction(professional, status?.relationships);
        return (
          <ProfessionalCard
            key={professionalId}
            professional={professional}
            onOpenProfile={() => navigation.navigate('CoachProfileDetail', { professionalId })}
            onRequest={
              action === 'request' ? () => navigation.navigate('RequestCoach', { professionalId }) : undefined
            }
            onViewStatus={
              action && action !== 'request'
                ? () =>
                    action.status === 'active'
                      ? navigation.navigate('ProfessionalRelationship')
                      : navigation.navigate('RequestStatus', { relationshipId: action.relationshipId })
                : undefined
            }
          />
        );
      })}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    loading: { ...typography.bodySmall, color: colors.textSecondary },
    heading: { ...typography.caption, fontFamily: fonts.bodyBold, color: colors.textSecondary },
  }),
);
