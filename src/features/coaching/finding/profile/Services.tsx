import { StyleSheet, View } from 'react-native';
import type { ProfessionalOffering } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatRupees } from '../../../../lib/money';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { ProfileSection } from './ProfileSection';
import { offeringName } from './profileTexts';

export function Services({ offerings }: { offerings: ProfessionalOffering[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <ProfileSection title={translate('coaching.profile.services')}>
      {offerings.map((offering) => (
        <View key={offering.id} style={styles.row}>
          <View style={styles.texts}>
            <Text style={styles.name}>{offeringName(offering, translate)}</Text>
            <Text style={styles.text}>
              {translate('ui.coaching.coachProfileDetail.minSession', { minutes: offering.durationMinutes })}
            </Text>
          </View>
          <View style={styles.price}>
            <Text style={styles.name}>
              {formatRupees(offering.priceCents, { free: translate('ui.coaching.coachProfileDetail.free') })}
            </Text>
            {offering.priceCents > 0 && (
              <Text style={styles.text}>{translate('ui.coaching.coachProfileDetail.plusGst')}</Text>
            )}
          </View>
        </View>
      ))}
      <Text style={styles.text}>
        {translate(
          offerings.length ? 'ui.coaching.coachProfileDetail.feesSetBy' : 'coaching.profile.noServices',
        )}
      </Text>
    </ProfileSection>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.md },
    texts: { flex: 1 },
    price: { alignItems: 'flex-end' },
    name: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
  }),
);
