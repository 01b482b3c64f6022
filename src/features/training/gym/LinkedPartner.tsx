import { StyleSheet, View } from 'react-native';
import type { PartnerLink } from '../../../api/training/partner';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatDate } from '../../../lib/dates/formatDate';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Avatar } from '../../../ui/marks/Avatar';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { OutlineButton } from '../../../ui/settings/plain/OutlineButton';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

/** Also said where a gym is linked at sign-up. */
export const PARTNER_PRIVACY_NOTE_KEY = 'ui.more.partnerCode.privacyNote';

export function LinkedPartner({ partner, onOpenGym }: { partner: PartnerLink; onOpenGym: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { code, active, linkedAt, offer, gym } = partner;
  const places = gym.locations.map(({ name }) => name);
  const date = formatDate(linkedAt, dateLocale(), { day: 'numeric', month: 'short', year: 'numeric' });
  return (
    <>
      <GroupHeader>{translate('ui.more.partnerCode.linkedPartner')}</GroupHeader>
      <Card style={styles.partner}>
        <Avatar name={gym.name} />
        <View style={styles.grows}>
          <Text style={styles.name}>{gym.name}</Text>
          <Text style={styles.text}>
            {[translate('ui.more.partnerCode.gym'), ...places.slice(0, 1)].join(' · ')}
          </Text>
        </View>
        <Pill
          tone={active ? 'success' : 'warning'}
          label={translate(active ? 'ui.more.partnerCode.linked' : 'ui.more.partnerCode.inactive')}
        />
      </Card>
      <RowGroup>
        <SettingRow title={translate('ui.more.partnerCode.code')} value={code} />
        <SettingRow title={translate('ui.more.partnerCode.linkedOn')} value={date} />
        <SettingRow
          title={translate('ui.more.partnerCode.offerOnCode')}
          value={translate(offer ? 'ui.more.partnerCode.offerAvailable' : 'ui.more.partnerCode.noOffer')}
        />
      </RowGroup>
      <Text style={styles.note}>{translate('ui.more.partnerCode.codeNote', { brand: BRAND_NAME })}</Text>
      <GroupHeader>{translate('ui.more.partnerCode.yourGym')}</GroupHeader>
      <Card style={styles.gym}>
        <Text style={styles.name}>{gym.name}</Text>
        <Text numberOfLines={2} style={styles.text}>
          {places.join(' · ') || translate('ui.more.partnerCode.noLocations')}
        </Text>
        <OutlineButton label={translate('ui.more.partnerCode.openMyGym')} onPress={onOpenGym} />
      </Card>
      <Text style={styles.note}>{translate(PARTNER_PRIVACY_NOTE_KEY)}</Text>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    partner: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm + spacing.xs },
    grows: { flex: 1, minWidth: 140 },
    gym: { gap: spacing.sm },
    name: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
