import { StyleSheet, View } from 'react-native';
import type { ProgramProgress } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { WEEKDAY_KEYS, type Weekday } from '../../../lib/dates/weekdays';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { CoachTag } from '../../coaching/coached-plan/CoachTag';

type ScheduledWorkout = NonNullable<ProgramProgress['schedule']>[number];

type ProgramWeekCardProps = {
  schedule: readonly ScheduledWorkout[];
  /** The workouts that the member's coach changed. */
  coached: ReadonlySet<string>;
  onOpenWorkout: (workoutId: string) => void;
};

/** What this week of a programme asks for, and what of it is done. */
export function ProgramWeekCard({ schedule, coached, onOpenWorkout }: ProgramWeekCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const doneByDay = new Map(schedule.flatMap(({ day, done }) => (day ? [[day, done] as const] : [])));
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.train.programProgress.scheduleHeading')} />
      <Card style={styles.card}>
        {doneByDay.size > 0 && (
          // The rows below say the same in words.
          <View aria-hidden style={styles.days}>
            {WEEKDAY_KEYS.map((day) => (
              <DayMark key={day} day={day} done={doneByDay.get(day)} />
            ))}
          </View>
        )}
        {schedule.map((workout, index) => (
          <WorkoutRow
            // biome-ignore lint/suspicious/noArrayIndexKey: one workout may be planned for two days
            key={index}
            workout={workout}
            isCoached={coached.has(workout.workoutId)}
            onOpen={() => onOpenWorkout(workout.workoutId)}
          />
        ))}
      </Card>
    </View>
  );
}

function DayMark({ day, done }: { day: Weekday; done: boolean | undefined }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.day}>
      <Text maxFontSizeMultiplier={1.25} style={styles.letter}>
        {translate(`ui.train.programProgress.day${capitalized(day)}`)}
      </Text>
      <View style={[styles.dot, done !== undefined && styles.plannedDot, done && styles.doneDot]} />
    </View>
  );
}

type WorkoutRowProps = { workout: ScheduledWorkout; isCoached: boolean; onOpen: () => void };

function WorkoutRow({ workout: { name, done }, isCoached, onOpen }: WorkoutRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const status = translate(`ui.train.programProgress.${done ? 'statusDone' : 'statusPending'}`);
  return (
    <PressSurface
      aria-label={isCoached ? translate('coachPlan.openChangedWorkoutA11y', { name }) : name}
      onPress={onOpen}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={styles.row}
    >
      <View style={[styles.rowDot, done && styles.doneDot]} />
      <View style={styles.lines}>
        <Text style={styles.name}>{name}</Text>
        {isCoached && <CoachTag label={translate('coachPlan.changedByYourCoach')} />}
      </View>
      <Text style={[styles.status, done && { color: colors.successText }]}>{status}</Text>
      <Icon name="chevron-right" size={18} color={colors.textMuted} />
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: 12 },
    card: { gap: spacing.xs },
    days: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: spacing.sm },
    day: { flex: 1, alignItems: 'center', gap: 6 },
    letter: { ...typography.caption, color: colors.textMuted },
    dot: { width: 12, height: 12, borderWidth: 2, borderRadius: 6, borderColor: colors.border },
    plannedDot: { borderColor: colors.accent },
    doneDot: { borderColor: colors.accent, backgroundColor: colors.accent },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    rowDot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.borderStrong },
    lines: { flex: 1, gap: spacing.xs, paddingVertical: spacing.xs },
    name: { ...typography.bodySmall, fontFamily: fonts.bodyMedium, color: colors.textPrimary },
    status: { ...typography.meta, color: colors.textSecondary },
  }),
);
