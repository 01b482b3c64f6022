import { StyleSheet, View } from 'react-native';
import type { GuidanceRequest } from '../../../../api/coaching/guidance';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { matchLook } from './matchStatus';

type MatchRequestCardProps = {
  request: GuidanceRequest;
  isCancelling?: boolean;
  /** For those that are still open. */
  onCancel?: () => void;
};

export function MatchRequestCard({ request, isCancelling, onCancel }: MatchRequestCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { serviceType, coachGenderPreference, rematchCount, status, closedReason } = request;
  const look = matchLook(request);
  const lines = [
    look && translate(look.detailKey),
    coachGenderPreference &&
      translate(
        coachGenderPreference === 'female'
          ? 'guidance.coachGender.requestedFemale'
          : 'guidance.coachGender.requestedMale',
      ),
    rematchCount > 0 && status !== 'fulfilled' && translate('guidance.rematch', { count: rematchCount }),
    closedReason,
  ].filter((line): line is string => Boolean(line));
  return (
    <Card style={styles.card}>
      <View style={styles.heading}>
        <Heading level={3} style={styles.title}>
          {translate(
            serviceType === 'fitness'
              ? 'ui.coaching.requestGuidance.fitness'
              : 'ui.coaching.requestGuidance.nutrition',
          )}
        </Heading>
        {look && <Pill tone={look.tone} label={translate(look.labelKey)} />}
      </View>
      {lines.map((line) => (
        <Text key={line} style={styles.text}>
          {line}
        </Text>
      ))}
      {onCancel && (
        <Button
          variant="secondary"
          label={translate('guidance.cancel')}
          loading={isCancelling}
          onPress={onCancel}
        />
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
    title: { flexGrow: 1 },
    text: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
