import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { devicesQuery } from '../../../api/health/devices';
import { savedRecipesQuery } from '../../../api/nutrition/savedRecipes';
import { partnerQuery } from '../../../api/training/partner';
import { profileProgramsQuery } from '../../../api/training/programs';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { optionLabel } from '../../../lib/account/optionLabels';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';
import { openInTab } from '../../../navigation/openInTab';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';

/** The ways into the account, each with what is set there as soon as that is known. */
export function QuickLinks() {
  const translate = useTranslate();
  const { navigate, dispatch } = useNavigation<NativeStackNavigationProp<MoreRoutes>>();
  const answers = useQuery(onboardingProfileQuery()).data;
  const programs = useQuery(profileProgramsQuery()).data;
  const recipes = useQuery(savedRecipesQuery()).data;
  const devices = useQuery(devicesQuery()).data;
  const partner = useQuery({ ...partnerQuery(), enabled: PARTNER_PROGRAMS_ENABLED }).data;

  const count = (key: TextKey, list: readonly unknown[] | undefined) =>
    list && translate(key, { count: list.length });
  return (
    <RowGroup>
      <SettingRow
        icon="profile"
        title={translate('ui.more.profile.linkAccountSettings')}
        onPress={() => navigate('SettingsHub')}
      />
      <SettingRow
        icon="target"
        title={translate('ui.more.profile.linkMyGoals')}
        value={count('ui.more.profile.goalCount', answers?.goals)}
        onPress={() => navigate('MyGoals')}
      />
      <SettingRow
        icon="heart-pulse"
        title={translate('ui.more.profile.linkHealthSafety')}
        onPress={() => navigate('HealthSafety')}
      />
      <SettingRow
        icon="utensils"
        title={translate('ui.more.profile.linkFoodPreferences')}
        value={answers?.dietType && optionLabel(answers.dietType)}
        onPress={() => navigate('FoodPreferences')}
      />
      <SettingRow
        icon="dumbbell"
        title={translate('ui.more.profile.linkMyPrograms')}
        value={count(
          'ui.more.profile.programCount',
          programs?.filter(({ status }) => status !== 'stopped'),
        )}
        onPress={() => dispatch(openInTab('Train', 'MyPrograms'))}
      />
      <SettingRow
        icon="heart"
        title={translate('ui.more.profile.linkSavedRecipes')}
        value={count('ui.more.profile.savedCount', recipes)}
        onPress={() => navigate('SavedRecipes')}
      />
      <SettingRow
        icon="watch"
        title={translate('ui.more.profile.linkConnectedDevices')}
        value={count(
          'ui.more.profile.connectedCount',
          devices?.filter(({ status }) => status !== 'disconnected'),
        )}
        onPress={() => navigate('AppleHealthDevices')}
      />
      <SettingRow
        icon="shield-check"
        title={translate('ui.more.profile.linkDataPrivacy')}
        onPress={() => navigate('PrivacySettings')}
      />
      <SettingRow
        icon="lock"
        title={translate('ui.more.profile.linkSecurity')}
        onPress={() => navigate('Security')}
      />
      {PARTNER_PROGRAMS_ENABLED && (
        <SettingRow
          icon="home"
          title={translate('ui.more.profile.linkMyGym')}
          value={partner?.gym.name}
          onPress={() => navigate(partner ? 'MyGym' : 'PartnerCode')}
        />
      )}
      <SettingRow
        icon="file-text"
        title={translate('ui.more.profile.linkPurchaseHistory')}
        onPress={() => navigate('Purchases')}
      />
      <SettingRow
        icon="life-buoy"
        title={translate('ui.more.profile.linkHelpSupport')}
        onPress={() => navigate('Support')}
      />
    </RowGroup>
  );
}
