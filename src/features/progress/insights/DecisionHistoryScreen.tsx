import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { HISTORY_DAYS, type SuggestionDecision } from '../../../lib/suggestions/decisions';
import { Chip } from '../../../ui/fields/Chip';
import { Icon } from '../../../ui/Icon';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { EmptyState } from '../../../ui/screen/EmptyState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useDailyReviewStore } from '../../suggestions/dailyReviewStore';
import { useProgressNavigation } from '../progressNavigation';
import { DecisionCard } from './DecisionCard';
import { countsOf, type DecisionFilter, idOf, newestFirst } from './decisionList';

/** What the member has said to suggestions, which only this phone knows. */
export function DecisionHistoryScreen() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack } = useProgressNavigation();
  const { ready, decisions } = useDailyReviewStore();
  return (
    <ScreenContainer title={translate('ui.progress.decisionHistory.title')} onBack={goBack}>
      <Text style={styles.text}>{translate('ui.progress.decisionHistory.intro')}</Text>
      <View style={styles.link}>
        <LearnMoreLink topic="daily_review" />
      </View>
      {!ready ? (
        <SkeletonCard lines={3} />
      ) : decisions.length ? (
        <Decisions decisions={decisions} />
      ) : (
        <EmptyState
          title={translate('ui.progress.decisionHistory.emptyTitle')}
          subtitle={translate('ui.progress.decisionHistory.emptySubtitle')}
        />
      )}
      <View style={styles.footnote}>
        <Icon name="info" size={16} color={colors.textMuted} />
        <Text style={styles.footnoteText}>
          {translate('ui.progress.decisionHistory.footnote', { days: HISTORY_DAYS })}
        </Text>
      </View>
    </ScreenContainer>
  );
}

const FILTERS = [
  { filter: 'all', label: 'ui.progress.decisionHistory.filterAll' },
  { filter: 'used', label: 'ui.progress.decisionHistory.filterApplied' },
  { filter: 'skipped', label: 'ui.progress.decisionHistory.filterKeptPlan' },
] as const;

function Decisions({ decisions }: { decisions: readonly SuggestionDecision[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [chosen, setChosen] = useState<DecisionFilter>('all');
  const [explainedId, setExplainedId] = useState<string | null>(null);
  const counts = countsOf(decisions);
  const shown = newestFirst(decisions).filter(({ outcome }) => chosen === 'all' || outcome === chosen);
  return (
    <>
      <View style={styles.filters}>
        {FILTERS.map(({ filter, label }) => (
          <Chip
            key={filter}
            label={translate(label, { n: counts[filter] })}
            selected={filter === chosen}
            onPress={() => setChosen(filter)}
          />
        ))}
      </View>
      {shown.map((decision) => {
        const id = idOf(decision);
        return (
          <DecisionCard
            key={id}
            decision={decision}
            isExplained={id === explainedId}
            onExplain={() => setExplainedId(id === explainedId ? null : id)}
          />
        );
      })}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    link: { alignItems: 'flex-start' },
    filters: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    footnote: { flexDirection: 'row', gap: spacing.sm },
    footnoteText: { ...typography.meta, flex: 1, color: colors.textMuted },
  }),
);
