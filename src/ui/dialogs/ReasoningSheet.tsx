import { StyleSheet, View } from 'react-native';
import { dateLocale } from '../../i18n/translate';
import { useTranslate } from '../../i18n/useTranslate';
import { formatDate } from '../../lib/dates/formatDate';
import { Button } from '../buttons/Button';
import { InfoCard } from '../cards/InfoCard';
import { Text } from '../text/Text';
import { radius, spacing, themed, typography } from '../theme/theme';
import { BottomSheet } from './BottomSheet';
import { useLastNonNull } from './useLastNonNull';

/** Labels are unique within a sheet. */
type ReasoningRow = { label: string; value: string };

type ReasoningSheetProps = {
  visible: boolean;
  onClose: () => void;
  rationale: string | readonly string[];
  heading?: string;
  title?: string;
  /** Facts behind the suggestion. */
  rows?: readonly ReasoningRow[];
  generatedAt?: string | null;
  caveat?: string;
  intro?: string;
  action?: { label: string; onPress: () => void };
  footnote?: string;
  closeIcon?: boolean;
};

const formatMoment = (moment: string) =>
  formatDate(moment, dateLocale(), { dateStyle: 'medium', timeStyle: 'short' });

/** Explains why the app suggested something. */
export function ReasoningSheet({
  visible,
  onClose,
  rationale,
  heading,
  title,
  rows = [],
  generatedAt,
  caveat,
  intro,
  action,
  footnote,
  closeIcon,
}: ReasoningSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  // Making a date's format takes long, and most sheets are never opened.
  const moment = useLastNonNull(visible ? (generatedAt ?? '') : null);
  const facts = moment
    ? [...rows, { label: translate('ui.components.reasoningSheet.generated'), value: formatMoment(moment) }]
    : rows;
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={title ?? translate('ui.components.reasoningSheet.title')}
      closeIcon={closeIcon}
    >
      {intro ? <Text style={styles.note}>{intro}</Text> : null}
      <InfoCard
        tone="ai"
        title={heading ?? translate('ui.components.reasoningSheet.heading')}
        body={rationale}
      />
      {facts.length > 0 && (
        <View style={styles.facts}>
          {facts.map(({ label, value }) => (
            <View key={label} style={styles.fact}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.value}>{value}</Text>
            </View>
          ))}
        </View>
      )}
      <Text style={styles.note}>{caveat ?? translate('ui.components.reasoningSheet.caveat')}</Text>
      {action && (
        <Button
          label={action.label}
          onPress={() => {
            onClose();
            action.onPress();
          }}
        />
      )}
      {footnote ? <Text style={styles.note}>{footnote}</Text> : null}
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    note: { ...typography.meta, lineHeight: 17, color: colors.textSecondary },
    facts: { gap: 10, padding: spacing.md, borderRadius: radius.md, backgroundColor: colors.surface },
    fact: { flexDirection: 'row', gap: 12 },
    label: { ...typography.meta, width: 104, color: colors.textSecondary },
    value: { flex: 1, fontSize: 13, lineHeight: 18, color: colors.textPrimary },
  }),
);
