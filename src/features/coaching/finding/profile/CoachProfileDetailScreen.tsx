import { CommonActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type ProfessionalProfile, professionalQuery } from '../../../../api/coaching/professionals';
import { relationshipStatusQuery } from '../../../../api/coaching/relationships';
import { useTranslate } from '../../../../i18n/useTranslate';
import { firstName } from '../../../../lib/firstName';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Icon } from '../../../../ui/Icon';
import { LearnMoreLink } from '../../../../ui/learnMore/LearnMoreLink';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { usePullToRefresh } from '../../../../ui/screen/usePullToRefresh';
import { WaitingState } from '../../../../ui/screen/WaitingState';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { About } from './About';
import { Certifications } from './Certifications';
import { Figures } from './Figures';
import { governingRelationship, nextStep } from './nextStep';
import { OpenTimes } from './OpenTimes';
import { ProfileHeader } from './ProfileHeader';
import { Services } from './Services';

type Props = NativeStackScreenProps<MoreRoutes, 'CoachProfileDetail'>;

/** All that is public about a professional, and the one next thing to do with them. */
export function CoachProfileDetailScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { professionalId } = route.params;
  const answer = useQuery(professionalQuery(professionalId));
  const relationships = useQuery(relationshipStatusQuery());
  const pull = usePullToRefresh([answer, relationships]);
  const failed = shouldShowError(answer);
  const profile = failed ? undefined : answer.data;
  return (
    <ScreenContainer
      title={translate('coaching.profile.title')}
      onBack={navigation.goBack}
      {...(profile && pull)}
    >
      {!profile && <WaitingState failed={failed} onRetry={answer.refetch} />}
      {profile && (
        <>
          <ProfileHeader profile={profile} />
          <Figures {...profile} />
          <About {...profile} />
          <Certifications certifications={profile.certifications} />
          <OpenTimes days={profile.openTimes} name={firstName(profile.fullName)} />
          <Services offerings={profile.offerings} />
          <ChargeNote {...profile} />
          <NextStep profile={profile} navigation={navigation} />
          <Button
            variant="secondary"
            label={translate('ui.coaching.coachProfileDetail.compareProfessionals')}
            onPress={() => {
              const [serviceType, ...others] = profile.verifiedServices;
              navigation.navigate(
                'CoachDiscovery',
                serviceType && !others.length ? { serviceType } : undefined,
              );
            }}
          />
        </>
      )}
    </ScreenContainer>
  );
}

function ChargeNote({ verifiedServices }: ProfessionalProfile) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  return (
    <View style={styles.note}>
      <Icon name="info" size={18} color={colors.textSecondary} />
      <View style={styles.noteTexts}>
        <Text style={styles.noteText}>
          {translate(
            verifiedServices.join() === 'nutrition'
              ? 'ui.coaching.coachProfileDetail.nutritionChargeNote'
              : 'ui.coaching.coachProfileDetail.chargeNote',
          )}
        </Text>
        <LearnMoreLink topic="coach_requests" />
      </View>
    </View>
  );
}

type NextStepProps = { profile: ProfessionalProfile } & Pick<Props, 'navigation'>;

function NextStep({ profile, navigation }: NextStepProps) {
  const translate = useTranslate();
  const { data: status, isPending } = useQuery(relationshipStatusQuery());
  const relationship = governingRelationship(status?.relationships, profile.id);
  const { label, route, params, disabled } = nextStep(profile, relationship);
  return (
    <>
      {route === 'RequestGuidance' && (
        <BodyText
          text={translate('ui.coaching.coachProfileDetail.notTakingRequests', {
            name: firstName(profile.fullName),
          })}
        />
      )}
      <Button
        label={translate(label)}
        disabled={disabled || (route === 'RequestCoach' && isPending)}
        onPress={() => navigation.dispatch(CommonActions.navigate(route, params))}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { flexDirection: 'row', gap: spacing.sm },
    noteTexts: { flex: 1, alignItems: 'flex-start', gap: spacing.sm },
    noteText: { ...typography.meta, color: colors.textSecondary },
  }),
);
