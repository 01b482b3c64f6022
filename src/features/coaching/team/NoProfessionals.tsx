import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { Heading } from '../../../ui/text/Heading';
import { spacing } from '../../../ui/theme/theme';
import { BodyText } from '../page/BodyText';
import { useFindProfessional } from '../page/useFindProfessional';

/** For a member who has asked nobody yet. */
export function NoProfessionals() {
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  return (
    <>
      <Heading size="h2">{translate('coaching.relationship.emptyTitle')}</Heading>
      <BodyText text={translate('coaching.relationship.emptySubtitle')} />
      <LearnMoreLink topic="coach_requests" />
      <ServiceCard
        title={translate('ui.coaching.professionalRelationship.fitnessCardTitle')}
        body={translate('ui.coaching.professionalRelationship.fitnessCardBody')}
        action={translate('ui.coaching.professionalRelationship.fitnessCardAction')}
        onPress={() => findProfessional('fitness')}
      />
      <ServiceCard
        title={translate('ui.coaching.professionalRelationship.nutritionCardTitle')}
        body={translate('ui.coaching.professionalRelationship.nutritionCardBody')}
        action={translate('ui.coaching.professionalRelationship.nutritionCardAction')}
        onPress={() => findProfessional('nutrition')}
      />
    </>
  );
}

type ServiceCardProps = { title: string; body: string; action: string; onPress: () => void };

function ServiceCard({ title, body, action, onPress }: ServiceCardProps) {
  return (
    <Card style={styles.card}>
      <Heading level={3}>{title}</Heading>
      <BodyText text={body} />
      <Button size="compact" variant="secondary" label={action} onPress={onPress} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
});
