import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { BodyText } from '../page/BodyText';
import { useFindProfessional } from '../page/useFindProfessional';

/** For a member who has asked nobody yet. */
export function NoProfessionals() {
  const styles = useStyles();
  const translate = useTranslate();
  const findProfessional = useFindProfessional();
  return (
    <>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {translate('coaching.relationship.emptyTitle')}
      </Text>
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
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <Text role="heading" aria-level={3} style={styles.title}>
        {title}
      </Text>
      <BodyText text={body} />
      <Button size="compact" variant="secondary" label={action} onPress={onPress} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heading: { ...typography.h2, color: colors.textPrimary },
    card: { gap: spacing.sm },
    title: { ...typography.h3, color: colors.textPrimary },
  }),
);
