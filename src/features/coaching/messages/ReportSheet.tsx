import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoachReport } from '../../../api/coaching/messages';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

type Reason = CoachReport['reason'];

export const REPORT_REASONS = [
  { key: 'harassment', text: 'ui.components.reportSheet.reasonHarassment' },
  { key: 'sexual_content', text: 'ui.components.reportSheet.reasonSexualContent' },
  { key: 'threats_or_hate', text: 'ui.components.reportSheet.reasonThreatsOrHate' },
  { key: 'spam_or_scam', text: 'ui.components.reportSheet.reasonSpamOrScam' },
  { key: 'unsafe_advice', text: 'ui.components.reportSheet.reasonUnsafeAdvice' },
  { key: 'impersonation', text: 'ui.components.reportSheet.reasonImpersonation' },
  { key: 'other', text: 'ui.components.reportSheet.reasonOther' },
] as const satisfies { key: Reason; text: string }[];

const LONGEST_DETAILS = 1000;

type ReportSheetProps = {
  visible: boolean;
  /** What is reported: somebody's first name, or "this message". */
  subject: string;
  submitting: boolean;
  onClose: () => void;
  onSubmit: (reason: Reason, details: string) => void;
};

export function ReportSheet({ visible, subject, onClose, ...form }: ReportSheetProps) {
  const translate = useTranslate();
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.components.reportSheet.title', { subject })}
      gap={spacing.md}
    >
      <ReportForm {...form} />
    </BottomSheet>
  );
}

function ReportForm({ submitting, onSubmit }: Pick<ReportSheetProps, 'submitting' | 'onSubmit'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [reason, setReason] = useState<Reason | null>(null);
  const [details, setDetails] = useState('');
  const intro = translate('ui.components.reportSheet.intro', { brand: BRAND_NAME });
  return (
    <>
      <Text style={styles.intro}>{intro}</Text>
      <View role="radiogroup" aria-label={intro} style={styles.reasons}>
        {REPORT_REASONS.map(({ key, text }) => {
          const selected = key === reason;
          return (
            <PressSurface
              key={key}
              role="radio"
              aria-label={translate(text)}
              aria-checked={selected}
              selected={selected}
              onPress={() => setReason(key)}
              radius={radius.md}
              pressedOpacity={0.85}
              style={[styles.reason, selected && styles.chosen]}
              contentStyle={styles.reasonContent}
            >
              <Text style={[styles.label, selected && styles.chosenLabel]}>{translate(text)}</Text>
            </PressSurface>
          );
        })}
      </View>
      <TextField
        multiline
        numberOfLines={3}
        label={translate('ui.components.reportSheet.detailsPlaceholder')}
        accessibilityLabel={translate('ui.components.reportSheet.detailsA11y')}
        maxLength={LONGEST_DETAILS}
        value={details}
        onChangeText={setDetails}
      />
      <Button
        label={translate('ui.components.reportSheet.send')}
        loading={submitting}
        disabled={!reason}
        onPress={() => {
          if (reason) onSubmit(reason, details.trim());
        }}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { ...typography.bodySmall, color: colors.textSecondary },
    reasons: { gap: spacing.sm },
    reason: {
      minHeight: touch.min,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    chosen: { borderColor: colors.accent, backgroundColor: colors.secondaryContainer },
    reasonContent: { justifyContent: 'center', paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
    label: { ...typography.bodySmall, color: colors.textPrimary },
    chosenLabel: { fontFamily: fonts.bodySemi, color: colors.onSecondaryContainer },
  }),
);
