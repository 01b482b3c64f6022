import { StyleSheet, View } from 'react-native';
import type { InsightCard } from '../../../api/progress/progress';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';

const ICONS: Partial<Record<string, IconName>> = {
  plateau: 'alert-triangle',
  strength: 'trending-up',
  recovery_tip: 'heart-pulse',
  sleep: 'moon',
};

const FAINT_AMBER = 'rgba(251,191,36,0.07)';

export function PlainInsight({ card: { kind, tone, title, body } }: { card: InsightCard }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const isWarning = tone === 'warning';
  const color = isWarning ? colors.warning : tone === 'positive' ? colors.success : colors.accent;
  return (
    <Card style={[styles.card, isWarning && styles.warning]}>
      <View style={styles.top}>
        {/* The same colour, at an eighth of its strength. */}
        <View style={[styles.tile, { backgroundColor: `${color}21` }]}>
          <Icon name={ICONS[kind] ?? 'sparkles'} size={18} color={color} />
        </View>
        <Heading style={[styles.title, isWarning && styles.warningTitle]}>{title}</Heading>
      </View>
      <Text style={styles.body}>{body}</Text>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    warning: { backgroundColor: FAINT_AMBER },
    top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    tile: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.sm,
    },
    title: { flex: 1 },
    warningTitle: { color: colors.warningText },
    body: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
