import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { type CoachTeam, myTeamQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useFindProfessional } from '../page/useFindProfessional';
import { TeamLinks } from './TeamLinks';
import { TeamMemberCard } from './TeamMemberCard';

type Props = NativeStackScreenProps<MoreRoutes, 'MyProfessionalTeam'>;

export function MyProfessionalTeamScreen({ navigation }: Props) {
  const translate = useTranslate();
  const answer = useQuery(myTeamQuery());
  const failed = shouldShowError(answer);
  return (
    <ScreenContainer title={translate('coaching.team.title')} onBack={navigation.goBack}>
      {failed && (
        <>
          <ErrorState onRetry={answer.refetch} />
          <TeamLinks />
        </>
      )}
      {!failed && !answer.data && <PageSpinner belowHeader />}
      {!failed && answer.data && <Team {...answer.data} navigation={navigation} />}
    </ScreenContainer>
  );
}

function Team({ team, recommended, navigation }: CoachTeam & Pick<Props, 'navigation'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  return (
    <>
      {team.length === 0 && (
        <EmptyState
          title={translate('coaching.team.emptyTitle')}
          subtitle={translate('coaching.team.emptySubtitle')}
          actionLabel={translate('coaching.team.findCoach')}
          onAction={() => findProfessional()}
        />
      )}
      {team.map((member) => (
        <TeamMemberCard key={member.relationshipId} {...member} />
      ))}
      <TeamLinks />
      {recommended.length > 0 && <Heading>{translate('coaching.team.recommended')}</Heading>}
      {recommended.map(({ id, fullName, yearsExperience }) => (
        <Card key={id} style={styles.card}>
          <Heading level={3}>{fullName}</Heading>
          <Text style={styles.text}>
            {yearsExperience == null
              ? translate('ui.coaching.myProfessionalTeam.experienceNotListed')
              : translate('ui.coaching.myProfessionalTeam.yearsExperience', { count: yearsExperience })}
          </Text>
          <Button
            size="compact"
            variant="secondary"
            label={translate('coaching.team.viewProfile')}
            accessibilityLabel={translate('ui.coaching.coachDiscovery.viewProfileA11y', { name: fullName })}
            onPress={() => navigation.navigate('CoachProfileDetail', { professionalId: id })}
          />
        </Card>
      ))}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
