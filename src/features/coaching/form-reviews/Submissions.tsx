import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type FormSubmission, formSubmissionsQuery } from '../../../api/coaching/formReviews';
import { dateLocale } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatDate } from '../../../lib/dates/formatDate';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { Skeleton } from '../../../ui/screen/Skeleton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

/** The clips that were sent, and what the coach said. */
export function Submissions() {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: submissions, isError, refetch } = useQuery(formSubmissionsQuery());
  return (
    <>
      <Heading>{translate('ui.train.formAnalysis.submissionsTitle')}</Heading>
      {!submissions && (isError ? <ErrorState onRetry={refetch} /> : <Skeleton height={64} />)}
      {submissions?.length === 0 && (
        <Text style={styles.text}>{translate('ui.train.formAnalysis.noSubmissions')}</Text>
      )}
      {submissions?.map((submission) => (
        <SubmissionCard key={submission.id} submission={submission} />
      ))}
    </>
  );
}

function SubmissionCard({ submission }: { submission: FormSubmission }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { exerciseName, status, createdAt, coachNote: note, reviewedAt } = submission;
  const isReviewed = status === 'reviewed';
  return (
    <Card style={styles.card}>
      <WrappingRow
        minTextWidth={100}
        end={
          <Pill
            tone={isReviewed ? 'success' : 'warning'}
            label={translate(
              isReviewed ? 'ui.train.formAnalysis.statusReviewed' : 'ui.train.formAnalysis.statusQueued',
            )}
          />
        }
      >
        <Text style={styles.name}>
          {exerciseName ?? translate('ui.train.formAnalysis.exerciseNotSpecified')}
        </Text>
      </WrappingRow>
      <Text style={styles.text}>{formatShortDate(createdAt, { hour: 'numeric', minute: '2-digit' })}</Text>
      {note && (
        <Text style={styles.note}>
          {reviewedAt
            ? translate('ui.train.formAnalysis.coachNoteWithDate', {
                date: formatDate(reviewedAt, dateLocale(), {}),
                note,
              })
            : translate('ui.train.formAnalysis.coachNote', { note })}
        </Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.xs },
    name: { ...typography.label, color: colors.textPrimary },
    text: { ...typography.meta, color: colors.textSecondary },
    note: { ...typography.bodySmall, marginTop: spacing.xs, color: colors.textPrimary },
  }),
);
