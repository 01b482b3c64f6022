import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { localDateString } from '../../../lib/dates/localDate';
import { shortDay } from '../../../lib/dates/shortDay';
import type { SuggestionDecision } from '../../../lib/suggestions/decisions';
import { SUGGESTION_KIND_TITLE } from '../../../lib/suggestions/suggestion';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type DecisionCardProps = { decision: SuggestionDecision; isExplained: boolean; onExplain: () => void };

/** What was suggested, and what the member said to it. */
export function DecisionCard({ decision, isExplained, onExplain }: DecisionCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { kind, date, at, outcome, title, why } = decision;
  const isUsed = outcome === 'used';
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Text style={styles.time}>
          {at ? `${shortDay(localDateString(at))} · ${formatTimeOfDay(at)}` : shortDay(date)}
        </Text>
        {isUsed ? (
          <Pill tone="success" label={translate('ui.progress.decisionHistory.applied')} />
        ) : (
          <Pill label={translate('ui.progress.decisionHistory.keptPlan')} />
        )}
      </View>
      <Heading>{title || translate(SUGGESTION_KIND_TITLE[kind])}</Heading>
      <Text style={styles.text}>
        {translate(
          isUsed
            ? 'ui.progress.decisionHistory.suggestedByUseIt'
            : 'ui.progress.decisionHistory.suggestedBySkip',
          { brand: BRAND_NAME },
        )}
      </Text>
      <View style={styles.link}>
        <TextLink
          label={translate(
            isExplained ? 'ui.progress.decisionHistory.hideWhy' : 'ui.progress.decisionHistory.showWhy',
          )}
          expanded={isExplained}
          onPress={onExplain}
        />
      </View>
      {isExplained && (
        <Text style={styles.text}>{why || translate('ui.progress.decisionHistory.noReason')}</Text>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    time: { ...typography.meta, flexShrink: 1, color: colors.textMuted },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    link: { alignItems: 'flex-start' },
  }),
);
