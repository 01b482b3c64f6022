import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { REQUEST_REPLY_HOURS } from '../../../../lib/coaching/requestReplyHours';
import { LearnMoreLink } from '../../../../ui/learnMore/LearnMoreLink';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { CoachSharingNote } from '../../page/CoachSharingNote';
import { SummaryCard } from '../../page/SummaryCard';

type HowItWorksProps = { name: string; onOpenPrivacy: () => void };

/** What happens after the request, and when money is charged. */
export function HowItWorks({ name, onOpenPrivacy }: HowItWorksProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const steps = [
    translate('coaching.request.how1'),
    translate('coaching.request.how2', { name, hours: REQUEST_REPLY_HOURS }),
    translate('coaching.request.how3'),
  ];
  return (
    <SummaryCard title={translate('coaching.request.howTitle')}>
      {steps.map((step) => (
        <Text key={step} style={styles.text}>
          {step}
        </Text>
      ))}
      <Text style={styles.text}>{translate('ui.coaching.requestCoach.guidanceOnly')}</Text>
      <LearnMoreLink topic="coach_requests" />
      <CoachSharingNote onOpenPrivacy={onOpenPrivacy} />
    </SummaryCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ text: { ...typography.meta, marginBottom: spacing.xs, color: colors.textSecondary } }),
);
