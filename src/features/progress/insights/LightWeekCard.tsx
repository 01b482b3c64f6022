import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { localDateString } from '../../../lib/dates/localDate';
import type { SuggestionDecision } from '../../../lib/suggestions/decisions';
import type { DailySuggestion } from '../../../lib/suggestions/suggestion';
import { clock } from '../../../platform/clock';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { Card } from '../../../ui/cards/Card';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, restOfLine, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { recordSuggestionDecision } from '../../suggestions/dailyReviewStore';

/** The lighter week that today's review suggests, which can be answered here as well. */
export function LightWeekCard({ suggestion }: { suggestion: DailySuggestion }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const [isExplained, setIsExplained] = useState(false);
  const { key, kind, title, why, details } = suggestion;
  const answer = (outcome: SuggestionDecision['outcome']) => {
    const now = clock.now();
    recordSuggestionDecision({
      key,
      kind,
      date: localDateString(now),
      outcome,
      title,
      why,
      at: now.toISOString(),
    });
    toast.show(
      translate(
        outcome === 'used'
          ? 'ui.progress.progressInsights.lightWeekUsedToast'
          : 'ui.progress.progressInsights.lightWeekSkippedToast',
      ),
      'success',
    );
  };
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View style={styles.tile}>
          <Icon name="battery-medium" size={18} color={colors.onPrimaryContainer} />
        </View>
        <Heading style={styles.title}>{translate('ui.progress.progressInsights.lightWeekTitle')}</Heading>
      </View>
      <Text style={styles.body}>
        {translate('ui.progress.progressInsights.lightWeekBody', { why, title })}
      </Text>
      {isExplained &&
        details.map(({ label, value }) => (
          <View key={label} style={styles.detail}>
            <Text style={styles.body}>{label}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      {/* The card comes late, under a finger that may be about to press something else. */}
      <EarlyTapGuard style={styles.buttons}>
        <Button
          size="compact"
          label={translate('ui.progress.progressInsights.useIt')}
          onPress={() => answer('used')}
        />
        <Button
          size="compact"
          variant="secondary"
          label={translate('ui.progress.progressInsights.skip')}
          onPress={() => answer('skipped')}
        />
        <Button
          size="compact"
          variant="text"
          label={translate(
            isExplained ? 'ui.progress.progressInsights.hide' : 'ui.progress.progressInsights.why',
          )}
          onPress={() => setIsExplained(!isExplained)}
        />
      </EarlyTapGuard>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    tile: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
      backgroundColor: colors.accentSoft,
    },
    title: { flex: 1, color: colors.accentText },
    body: { ...typography.bodySmall, color: colors.textSecondary },
    detail: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      columnGap: spacing.md,
    },
    value: {
      ...typography.bodySmall,
      ...restOfLine,
      textAlign: 'right',
      fontFamily: fonts.bodySemi,
      color: colors.textPrimary,
    },
    buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  }),
);
