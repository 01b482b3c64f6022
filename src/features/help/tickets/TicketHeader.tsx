import { StyleSheet, View } from 'react-native';
import type { SupportTicket } from '../../../api/help/supportTickets';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { Pill } from '../../../ui/cards/Pill';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { useListLineLimit } from '../../../ui/theme/textScale';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { CATEGORY_LABEL, complaintLine, STATUS_LABEL, STATUS_TONE } from './ticketTexts';

/** What the thread is about, and how it stands. */
export function TicketHeader({ subject, status, category, createdAt, complaint }: SupportTicket) {
  const styles = useStyles();
  const translate = useTranslate();
  const lines = useListLineLimit();
  return (
    <View style={styles.header}>
      <WrappingRow
        minTextWidth={180}
        end={<Pill label={translate(STATUS_LABEL[status])} tone={STATUS_TONE[status]} />}
      >
        <Heading level={1} size="h2" numberOfLines={lines + 1}>
          {subject}
        </Heading>
      </WrappingRow>
      <Text style={styles.line}>
        {translate('ui.more.supportTicketDetail.categoryOpened', {
          category: translate(CATEGORY_LABEL[category]),
          date: formatDate(createdAt, dateLocale(), {}),
        })}
      </Text>
      {complaint && <Text style={styles.line}>{complaintLine(complaint)}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: {
      gap: spacing.xs,
      paddingBottom: spacing.sm,
      borderBottomWidth: 1,
      borderBottomColor: colors.border,
    },
    line: { ...typography.meta, color: colors.textSecondary },
  }),
);
