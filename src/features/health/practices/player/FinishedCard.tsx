import { StyleSheet, View } from 'react-native';
import { Card } from '../../../../ui/cards/Card';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { LogOutcome } from './LogOutcome';
import type { MindfulnessLogHandle } from './useLogMindfulness';

type FinishedCardProps = {
  player: 'guidedSession' | 'guidedBreathing';
  name: string;
  time: string;
  log: MindfulnessLogHandle;
};

export function FinishedCard({ player, name, time, log }: FinishedCardProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.mark}>
        <Icon name="check" size={32} strokeWidth={2.5} color={colors.successText} />
      </View>
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.time}>{time}</Text>
      <LogOutcome player={player} log={log} />
    </Card>
  );
}

const MARK = 72;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.lg },
    mark: {
      alignItems: 'center',
      justifyContent: 'center',
      width: MARK,
      height: MARK,
      marginBottom: spacing.sm,
      borderRadius: MARK / 2,
      backgroundColor: colors.successSoft,
    },
    name: { ...typography.h2, color: colors.textPrimary, textAlign: 'center' },
    time: { ...typography.body, color: colors.textSecondary, textAlign: 'center' },
  }),
);
