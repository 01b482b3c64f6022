import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { formatReplyBy } from '../../../../lib/coaching/bookingDays';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { DetailRow } from '../../page/DetailRow';
import { ProfessionalRow } from '../../page/ProfessionalRow';
import { roleLine } from '../../page/roleLine';
import { SummaryCard } from '../../page/SummaryCard';
import type { RequestFacts } from './requestFacts';

export function AskedProfessional({ request }: RequestFacts) {
  const translate = useTranslate();
  return (
    <ProfessionalRow name={request.professionalFullName} role={translate(roleLine([request.serviceType]))} />
  );
}

/** A row that is left out when there is nothing to say. */
export function OptionalRow({ label, value }: { label: string; value?: string | null }) {
  return value ? <DetailRow label={label} value={value} /> : null;
}

export function RequestSummary({ request, serviceLine, preferredDay, sentAt }: RequestFacts) {
  const translate = useTranslate();
  return (
    <SummaryCard title={translate('ui.coaching.requestStatus.requestSummary')}>
      <OptionalRow label={translate('ui.coaching.requestStatus.service')} value={serviceLine} />
      <DetailRow label={translate('ui.coaching.requestStatus.preferredDay')} value={preferredDay} />
      <OptionalRow label={translate('ui.coaching.requestStatus.yourNote')} value={request.note} />
      <DetailRow label={translate('ui.coaching.requestStatus.sent')} value={formatReplyBy(sentAt)} />
    </SummaryCard>
  );
}

export function NextStep({ text }: { text: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.next}>
      <Text style={styles.caption}>{translate('ui.coaching.requestStatus.yourNextStep')}</Text>
      <BodyText text={text} />
    </View>
  );
}

export function Footnote({ text }: { text: string }) {
  return <Text style={useStyles().footnote}>{text}</Text>;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    next: { gap: spacing.xs },
    caption: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.accentText },
    footnote: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
  }),
);
