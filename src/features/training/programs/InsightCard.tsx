import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import type { WeeklyInsight } from './weeklyInsight';

type InsightCardProps = { insight: WeeklyInsight; onAccept: () => void; onAdjust: () => void };

export function InsightCard({ insight, onAccept, onAdjust }: InsightCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [whyOpen, setWhyOpen] = useState(false);
  return (
    <Card style={styles.card}>
      <View style={styles.eyebrow}>
        <Icon name="sparkles" size={16} color={colors.aiText} />
        <Eyebrow color={colors.aiText}>{translate('ui.train.programProgress.insightEyebrow')}</Eyebrow>
      </View>
      <Text style={styles.text}>{insight.text}</Text>
      {whyOpen && <Text style={styles.why}>{insight.why}</Text>}
      <View style={styles.actions}>
        <Button size="compact" label={translate('ui.train.programProgress.accept')} onPress={onAccept} />
        <Button
          size="compact"
          variant="outlined"
          label={translate('ui.train.programProgress.adjust')}
          onPress={onAdjust}
        />
        <Button
          size="compact"
          variant="text"
          label={translate('ui.train.programProgress.why')}
          onPress={() => setWhyOpen(!whyOpen)}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      borderWidth: 1,
      borderColor: colors.aiBorder,
      backgroundColor: colors.aiSurface,
    },
    eyebrow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { ...typography.body, color: colors.textPrimary },
    why: { ...typography.bodySmall, color: colors.textSecondary },
    actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, marginTop: spacing.xs },
  }),
);
