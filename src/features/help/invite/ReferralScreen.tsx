import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { referralSummaryQuery } from '../../../api/help/referrals';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useShareText } from '../../../ui/dialogs/useShareText';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { QueryView } from '../../../ui/screen/QueryView';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../ui/theme/theme';
import { HowInvitingWorks } from './HowInvitingWorks';
import { InviteCode } from './InviteCode';
import { inviteMessage } from './invitation';
import { ShareShortcuts } from './ShareShortcuts';

export function ReferralScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'Referral'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const share = useShareText();
  const [showsTerms, setShowsTerms] = useState(false);
  const query = referralSummaryQuery();
  const referral = useQuery(query).data;
  const message = referral && inviteMessage(referral.code);
  return (
    <RecoverShell
      centered
      title={translate('ui.more.referral.headline', { brand: BRAND_NAME })}
      onBack={navigation.goBack}
      footer={
        message && (
          <Button label={translate('ui.more.referral.shareInviteLink')} onPress={() => share(message)} />
        )
      }
    >
      <QueryView query={query}>
        {({ code, referredSignups }) => (
          <>
            <View style={styles.intro}>
              <Text style={styles.text}>{translate('ui.more.referral.separateCodes')}</Text>
              <TextLink
                role="link"
                label={translate('ui.more.referral.viewTerms')}
                onPress={() => setShowsTerms(true)}
              />
            </View>
            <InviteCode code={code} />
            <Text style={styles.label}>{translate('ui.more.referral.shareInstantly')}</Text>
            <ShareShortcuts message={inviteMessage(code)} onShare={share} />
            <HowInvitingWorks />
            <Text style={styles.label}>{translate('ui.more.referral.statsTitle')}</Text>
            <Card style={styles.stat}>
              <Text style={styles.count}>{referredSignups}</Text>
              <Text style={styles.text}>{translate('ui.more.referral.statSignedUp')}</Text>
            </Card>
          </>
        )}
      </QueryView>
      <BottomSheet
        visible={showsTerms}
        title={translate('ui.more.referral.termsTitle')}
        onClose={() => setShowsTerms(false)}
      >
        <Text style={styles.term}>{translate('ui.more.referral.terms1')}</Text>
        <Text style={styles.term}>{translate('ui.more.referral.terms5')}</Text>
      </BottomSheet>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { alignItems: 'center', gap: spacing.md, paddingBottom: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, color: colors.textPrimary },
    stat: { alignItems: 'center' },
    count: { ...typography.metricLarge, color: colors.textPrimary },
    term: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
