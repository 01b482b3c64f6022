import type { ReferralSummary } from '../../../api/help/referrals';
import { useTranslate } from '../../../i18n/useTranslate';
import { ListRow } from '../../../ui/cards/ListRow';
import { useTheme } from '../../../ui/theme/theme';

type InviteCardProps = { referral: ReferralSummary | undefined; onPress: () => void };

export function InviteCard({ referral, onPress }: InviteCardProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <ListRow
      icon="sparkles"
      tint={colors.aiAccent}
      tintSoft={colors.aiAccentSoft}
      title={translate('ui.more.profile.inviteFriends')}
      subtitle={
        referral
          ? translate('ui.more.profile.inviteCodeSignups', {
              code: referral.code,
              count: referral.referredSignups,
            })
          : translate('ui.more.profile.shareInviteCode')
      }
      onPress={onPress}
    />
  );
}
