import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { REPORT_REASONS, type ReportReason } from '../../../lib/coaching/reportReasons';
import { MAX_TEXT_LENGTH } from '../../../lib/maxTextLength';
import { Button } from '../../../ui/buttons/Button';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

const REASON_TEXT = {
  harassment: 'ui.components.reportSheet.reasonHarassment',
  sexual_content: 'ui.components.reportSheet.reasonSexualContent',
  threats_or_hate: 'ui.components.reportSheet.reasonThreatsOrHate',
  spam_or_scam: 'ui.components.reportSheet.reasonSpamOrScam',
  unsafe_advice: 'ui.components.reportSheet.reasonUnsafeAdvice',
  impersonation: 'ui.components.reportSheet.reasonImpersonation',
  other: 'ui.components.reportSheet.reasonOther',
} as const satisfies Record<ReportReason, TextKey>;

type ReportSheetProps = {
  visible: boolean;
  /** What is reported: somebody's first name, or "this message". */
  subject: string;
  submitting: boolean;
  onClose: () => void;
  onSubmit: (reason: ReportReason, details: string) => void;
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
  const [reason, setReason] = useState<ReportReason | null>(null);
  const [details, setDetails] = useState('');
  const intro = translate('ui.components.reportSheet.intro', { brand: BRAND_NAME });
  return (
    <>
      <Text style={styles.intro}>{intro}</Text>
      <View role="radiogroup" aria-label={intro} style={styles.reasons}>
        {REPORT_REASONS.map((key) => {
          const selected = key === reason;
          return (
            <PressSurface
              key={key}
              role="radio"
              aria-label={translate(REASON_TEXT[key])}
              selected={selected}
              onPress={() => setReason(key)}
              radius={radius.md}
              pressedOpacity={0.85}
              style={[styles.reason, selected && styles.chosen]}
              contentStyle={styles.reasonContent}
            >
              <Text style={[styles.label, selected && styles.chosenLabel]}>
                {translate(REASON_TEXT[key])}
              </Text>
            </PressSurface>
          );
        })}
      </View>
      <TextField
        multiline
        numberOfLines={3}
        label={translate('ui.components.reportSheet.detailsPlaceholder')}
        accessibilityLabel={translate('ui.components.reportSheet.detailsA11y')}
        maxLength={MAX_TEXT_LENGTH.reportDetails}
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
