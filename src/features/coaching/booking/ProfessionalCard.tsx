import { StyleSheet } from 'react-native';
import type { ProfessionalProfile } from '../../../api/coaching/professionals';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { ProfessionalRow } from '../page/ProfessionalRow';
import { roleLine } from '../page/roleLine';

export function ProfessionalCard({ profile }: { profile: ProfessionalProfile }) {
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <ProfessionalRow name={profile.fullName} role={translate(roleLine(profile.verifiedServices))} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { paddingVertical: 12 } });
