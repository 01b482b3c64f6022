import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WorkoutSection } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { Pill } from '../../../ui/cards/Pill';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { sectionFormatKey } from '../exerciseTargets';
import { roundsText } from './workoutPreview';

/** A part of the workout as the coach laid it out; the exercises stand in it. */
export function SectionCard({ section, children }: { section: WorkoutSection; children: ReactNode }) {
  const workoutCardStyles = useWorkoutCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const { title, format } = section;
  const rounds = roundsText(section, translate);
  return (
    <View style={[workoutCardStyles.card, rounds !== '' && workoutCardStyles.highlighted]}>
      <View style={styles.header}>
        <Heading style={styles.title}>{title}</Heading>
        {rounds !== '' && (
          <>
            <Pill tone="accent" label={translate(sectionFormatKey(format))} />
            <Text style={styles.rounds}>{rounds}</Text>
          </>
        )}
      </View>
      {children}
    </View>
  );
}

/** The cards of a workout's parts. Their exercises reach from edge to edge. */
export const useWorkoutCardStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      borderWidth: 1,
      borderColor: colors.surface,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
    highlighted: { borderColor: colors.accent },
  }),
);

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      rowGap: spacing.xs,
      paddingHorizontal: spacing.md,
      paddingTop: spacing.md,
      paddingBottom: spacing.xs,
    },
    title: { flexShrink: 1 },
    rounds: { ...typography.meta, width: '100%', color: colors.textSecondary },
  }),
);
