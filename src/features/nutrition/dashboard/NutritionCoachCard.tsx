import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { relationshipStatusQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { pendingNutritionRequest, requestLook } from './pendingNutritionRequest';

/** How the member's request to a nutrition coach stands; nothing without one. */
export function NutritionCoachCard({ onOpen }: { onOpen: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data } = useQuery(relationshipStatusQuery());
  const request = pendingNutritionRequest(data?.relationships);
  if (!request) return null;

  const { labelKey, noteKey, tone } = requestLook(request);
  const { professionalFullName: fullName } = request;
  return (
    <Card style={styles.card}>
      <Pill icon="clock" tone={tone} label={translate(labelKey)} />
      <Heading>{fullName}</Heading>
      <Text style={styles.text}>{translate('coaching.relationship.serviceNutrition')}</Text>
      <Text style={styles.text}>{translate(noteKey)}</Text>
      {/* No coaching with them is to come any more. */}
      {request.status !== 'changing' && (
        <Text style={styles.text}>
          {translate('ui.components.nutritionCoachCard.untilThen', {
            name: fullName.split(' ')[0] || fullName,
          })}
        </Text>
      )}
      <Button
        variant="secondary"
        label={translate('ui.components.nutritionCoachCard.viewRequest')}
        onPress={onOpen}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
