import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type AiAnswerReport,
  type AiCoachMessage,
  type AiReportReason,
  reportAiAnswer,
} from '../../../api/ai-coach/aiCoach';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { OptionRow } from '../../../ui/fields/OptionRow';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

const REPORT_REASONS: readonly { reason: AiReportReason; label: TextKey }[] = [
  { reason: 'unsafe_or_harmful', label: 'ui.recover.aiCoach.reasonUnsafe' },
  { reason: 'medically_wrong', label: 'ui.recover.aiCoach.reasonMedicallyWrong' },
  { reason: 'offensive', label: 'ui.recover.aiCoach.reasonOffensive' },
  { reason: 'other', label: 'ui.recover.aiCoach.reasonOther' },
];

type ReportSheetProps = { message: AiCoachMessage | null; onClose: () => void };

export function ReportSheet({ message, onClose }: ReportSheetProps) {
  const translate = useTranslate();
  const subject = useLastNonNull(message);
  return (
    <BottomSheet
      visible={message !== null}
      onClose={onClose}
      title={translate('ui.recover.aiCoach.reportThisAnswer')}
    >
      {subject && <ReportForm key={subject.id} messageId={subject.id} onSent={onClose} />}
    </BottomSheet>
  );
}

function ReportForm({ messageId, onSent }: { messageId: string; onSent: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [reason, setReason] = useState<AiReportReason | null>(null);
  const [note, setNote] = useState('');
  const { mutate, isPending } = useMutation({
    mutationFn: (report: AiAnswerReport) => reportAiAnswer(messageId, report),
    onSuccess: () => {
      onSent();
      showNotice(
        translate('ui.recover.aiCoach.reportSentTitle'),
        translate('ui.recover.aiCoach.reportSentBody', { brand: BRAND_NAME }),
      );
    },
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.recover.aiCoach.reportNotSentTitle'),
        translate('ui.recover.aiCoach.reportNotSentBody'),
      ),
  });
  return (
    <>
      <Text style={styles.body}>
        {translate('ui.recover.aiCoach.reportSheetBody', { brand: BRAND_NAME })}
      </Text>
      <View
        role="radiogroup"
        aria-label={translate('ui.recover.aiCoach.reportThisAnswer')}
        style={styles.reasons}
      >
        {REPORT_REASONS.map((each) => (
          <OptionRow
            key={each.reason}
            title={translate(each.label)}
            trailing="radio"
            selected={each.reason === reason}
            onPress={() => setReason(each.reason)}
          />
        ))}
      </View>
      <TextField
        multiline
        label={translate('ui.recover.aiCoach.reportNoteA11y')}
        placeholder={translate('ui.recover.aiCoach.reportNotePlaceholder')}
        maxLength={MAX_TEXT_LENGTH.reportDetails}
        value={note}
        onChangeText={setNote}
      />
      <Button
        label={translate('ui.recover.aiCoach.sendReport')}
        disabled={reason === null}
        loading={isPending}
        onPress={() => reason && mutate({ reason, ...(note.trim() && { note: note.trim() }) })}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { ...typography.bodySmall, color: colors.textSecondary },
    reasons: { gap: spacing.sm },
  }),
);
