import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography } from '../../../ui/theme/theme';
import { LevelPill } from './LevelPill';
import type { Level } from './useLevels';

export function StressCard({ level }: { level: Level }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Card style={styles.card}>
      <View style={[styles.square, { backgroundColor: level.color }]} />
      <View style={styles.lines}>
        <Heading>{translate('ui.recover.recover.stress')}</Heading>
        <Text style={styles.label}>{translate(level.label)}</Text>
      </View>
      <LevelPill level={level} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    square: { width: 36, height: 36, borderRadius: radius.sm, opacity: 0.85 },
    lines: { flex: 1 },
    label: { ...typography.meta, color: colors.textSecondary },
  }),
);
