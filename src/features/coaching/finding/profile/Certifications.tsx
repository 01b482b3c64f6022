import { StyleSheet, View } from 'react-native';
import type { Certification } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Pill } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { ProfileSection } from './ProfileSection';
import { monthAndYear } from './profileTexts';

export function Certifications({ certifications }: { certifications: Certification[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <ProfileSection
      title={translate('ui.coaching.coachProfileDetail.certifications')}
      side={certifications.length ? translate('ui.coaching.coachProfileDetail.checkedBy') : undefined}
    >
      {certifications.length ? (
        certifications.map((certification) => (
          <CertificationRow
            key={`${certification.serviceType} ${certification.name} ${certification.year}`}
            {...certification}
          />
        ))
      ) : (
        <Text style={styles.text}>{translate('ui.coaching.coachProfileDetail.noCertifications')}</Text>
      )}
    </ProfileSection>
  );
}

function CertificationRow({ name, serviceType, issuedBy, year, validUntil }: Certification) {
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const service = translate(
    serviceType === 'fitness'
      ? 'ui.coaching.coachProfileDetail.fitness'
      : 'ui.coaching.coachProfileDetail.nutrition',
  );
  const origin = [issuedBy, year].filter(Boolean).join(' · ');
  return (
    <View style={styles.row}>
      <Icon name="shield-check" color={colors.accentText} />
      <View style={styles.facts}>
        <Text style={styles.name}>
          {name ?? translate('ui.coaching.coachProfileDetail.certificationName', { service })}
        </Text>
        {origin ? <Text style={styles.text}>{origin}</Text> : null}
        <View style={styles.end}>
          <Pill label={service} />
          {validUntil && (
            <Text style={styles.text}>
              {translate('ui.coaching.coachProfileDetail.validUntil', { date: monthAndYear(validUntil) })}
            </Text>
          )}
        </View>
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: spacing.sm + spacing.xs },
    facts: { flex: 1, gap: 2 },
    name: { ...typography.bodySmall, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    end: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: spacing.sm,
      marginTop: spacing.xs,
    },
  }),
);
