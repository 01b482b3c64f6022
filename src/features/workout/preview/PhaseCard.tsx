import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WorkoutPhase } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useWorkoutCardStyles } from './SectionCard';
import { PHASE_KEYS, type PhaseGroup, startsOpen } from './workoutPreview';

/** A part of the workout that the member opens and closes; the exercises stand in it. */
export function PhaseCard({ group, children }: { group: PhaseGroup; children: ReactNode }) {
  const { colors } = useTheme();
  const workoutCardStyles = useWorkoutCardStyles();
  const dotColors = useDotColors();
  const styles = useStyles();
  const translate = useTranslate();
  const [chosen, setChosen] = useState<boolean | null>(null);
  const isOpen = chosen ?? startsOpen(group);
  const phase = translate(PHASE_KEYS[group.phase]);
  const total = group.rows.length;
  return (
    <View style={[workoutCardStyles.card, isOpen && workoutCardStyles.highlighted]}>
      <PressSurface
        aria-label={translate('ui.train.workoutDetail.phaseA11y', { phase, total })}
        aria-expanded={isOpen}
        onPress={() => setChosen(!isOpen)}
        radius={radius.card}
        ringOffset={-4}
        pressedOpacity={0.7}
        contentStyle={styles.header}
      >
        <View style={[styles.dot, { backgroundColor: dotColors[group.phase] }]} />
        <Text style={styles.title}>
          {phase}{' '}
          <Text style={styles.count}>{translate('ui.train.workoutDetail.phaseCount', { total })}</Text>
        </Text>
        <View style={isOpen && styles.upwards}>
          <Icon name="chevron-down" color={colors.textSecondary} />
        </View>
      </PressSurface>
      {isOpen && children}
    </View>
  );
}

const useDotColors = themed(
  (colors): Record<WorkoutPhase, string> => ({
    warmup: colors.successText,
    main: colors.accentText,
    cooldown: colors.aiText,
  }),
);

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: touch.min + spacing.sm,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    dot: { width: 10, height: 10, borderRadius: 5 },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
    count: { ...typography.bodySmall, color: colors.textSecondary },
    upwards: { transform: [{ rotate: '180deg' }] },
  }),
);
