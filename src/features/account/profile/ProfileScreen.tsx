import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { referralSummaryQuery } from '../../../api/help/referrals';
import { useAuth } from '../../../auth/AuthProvider';
import { useSignOut } from '../../../auth/useSignOut';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { TextLink } from '../../../ui/buttons/TextLink';
import { useShareText } from '../../../ui/dialogs/useShareText';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { TextAction } from '../../../ui/settings/plain/TextAction';
import { Text } from '../../../ui/text/Text';
import { spacing, themed } from '../../../ui/theme/theme';
import { ProfilePhotoSheet } from '../photo/ProfilePhotoSheet';
import { useProfilePhotoMenu } from '../photo/useProfilePhotoMenu';
import { InviteCard } from './InviteCard';
import { MemberHeader } from './MemberHeader';
import { QuickLinks } from './QuickLinks';

const invitation = (code: string | undefined) =>
  code
    ? translateNow('ui.more.profile.shareMessageWithCode', { brand: BRAND_NAME, code })
    : translateNow('ui.more.profile.shareMessage', { brand: BRAND_NAME });

export function ProfileScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'Profile'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const share = useShareText();
  const { user } = useAuth();
  const { leave, isLeaving } = useSignOut();
  const photo = useProfilePhotoMenu();
  const referral = useQuery(referralSummaryQuery()).data;

  return (
    <RecoverShell title={translate('ui.more.profile.title')} centered onBack={navigation.goBack}>
      <MemberHeader photo={photo.button} photoSize={92}>
        <View style={styles.links}>
          <TextLink
            label={translate('ui.more.profile.shareProfile')}
            spokenLabel={translate('ui.more.profile.shareProfileA11y')}
            onPress={() => share(invitation(referral?.code || user?.referralCode))}
          />
          <Text aria-hidden style={styles.dot}>
            ·
          </Text>
          <TextLink
            label={translate('ui.more.profile.viewProfile')}
            spokenLabel={translate('ui.more.profile.viewProfileA11y')}
            onPress={() => navigation.navigate('EditProfile')}
          />
        </View>
      </MemberHeader>
      <InviteCard referral={referral} onPress={() => navigation.navigate('Referral')} />
      <GroupHeader>{translate('ui.more.profile.quickLinks')}</GroupHeader>
      <QuickLinks />
      {isLeaving ? (
        <PageSpinner />
      ) : (
        <TextAction danger label={translate('ui.more.profile.logOut')} onPress={leave} />
      )}
      <ProfilePhotoSheet {...photo.sheet} />
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    links: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'center',
      columnGap: spacing.sm,
      rowGap: spacing.md,
      marginTop: spacing.sm,
    },
    dot: { color: colors.textMuted },
  }),
);
