import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { Pressable } from '../../../ui/buttons/Pressable';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, restOfLine, spacing, themed, touch, typography } from '../../../ui/theme/theme';
import { CoachExerciseLines } from '../../coaching/coached-plan/CoachExerciseLines';
import { rirHint, targetValue } from '../exerciseTargets';
import { ExerciseSetTable, type ExerciseSetTableProps } from '../sets/ExerciseSetTable';
import { effortKey } from '../sets/effort';
import { GuidedCues } from './cues/GuidedCues';

type ActiveExerciseCardProps = ExerciseSetTableProps & {
  /** A1, A2; null outside a superset. */
  supersetLabel: string | null;
  restSeconds: number;
  onMenu: () => void;
  onTutorial: () => void;
  onAddSet: () => void;
};

/** Everything about the exercise that the member is doing. */
export const ActiveExerciseCard = memo(function ActiveExerciseCard({
  supersetLabel,
  restSeconds,
  onMenu,
  onTutorial,
  onAddSet,
  ...table
}: ActiveExerciseCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { item, view, entry } = table;
  const { exercise } = item;
  const isDone = view.setsToDo === 0;
  const equipment = exercise.equipment.trim();
  const hint = rirHint(item, translate);
  const targets = {
    rest: formatMmSs(restSeconds),
    sets: item.targetSets,
    reps: targetValue(item, translate),
  };
  return (
    <Card style={[styles.card, supersetLabel !== null && styles.inSuperset]}>
      <View style={styles.top}>
        <View style={styles.heading}>
          {/* A shortcut for the thumb; the button beside it is for everybody. */}
          <Pressable
            accessible={false}
            tabIndex={-1}
            delayLongPress={350}
            onLongPress={onMenu}
            style={styles.held}
          >
            <Heading size="h2">
              {supersetLabel === null ? exercise.name : `${supersetLabel} · ${exercise.name}`}
            </Heading>
          </Pressable>
          <Text style={[styles.progress, isDone && styles.done]}>
            {isDone
              ? translate('ui.train.activeWorkout.allSetsDone')
              : translate('ui.train.activeWorkout.setOf', {
                  number: Math.min(view.setsDone + 1, view.setTarget),
                  total: view.setTarget,
                })}
          </Text>
        </View>
        <PressSurface
          aria-label={translate('ui.train.activeWorkout.moreActionsA11y', { name: exercise.name })}
          onPress={onMenu}
          radius={radius.pill}
          ringOffset={-4}
          pressedOpacity={0.6}
          style={styles.menu}
          contentStyle={styles.menuContent}
        >
          <Text maxFontSizeMultiplier={1.2} style={styles.dots}>
            ⋯
          </Text>
        </PressSurface>
      </View>
      <View>
        <Text style={styles.line}>
          {equipment && equipment.toLowerCase() !== 'none'
            ? translate('ui.train.activeWorkout.restLineEquipment', {
                ...targets,
                equipment: exerciseWord(equipment),
              })
            : translate('ui.train.activeWorkout.restLine', targets)}
        </Text>
        {hint && <Text style={styles.line}>{hint}</Text>}
        <CoachExerciseLines info={item.coachInfo} />
      </View>
      <GuidedCues exercise={exercise} onTutorial={onTutorial} />
      {/* In a superset the next exercise has its tick where that of the last one was. */}
      <EarlyTapGuard subject={item.id} mustBeRead={supersetLabel !== null}>
        <ExerciseSetTable {...table} />
      </EarlyTapGuard>
      {!isDone && entry.rpe !== null && (
        <Text style={styles.effort}>
          {translate('ui.train.activeWorkout.rpeLine', {
            rpe: entry.rpe,
            label: translate(effortKey(entry.rpe)),
          })}
        </Text>
      )}
      <Button
        variant="text"
        label={translate('ui.train.activeWorkout.addSet')}
        accessibilityLabel={translate('ui.train.activeWorkout.addSetA11y')}
        onPress={onAddSet}
      />
    </Card>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, paddingHorizontal: 12, paddingBottom: spacing.xs },
    inSuperset: { borderLeftWidth: 4, borderLeftColor: colors.aiAccent },
    top: { flexDirection: 'row', alignItems: 'flex-start' },
    heading: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      columnGap: spacing.sm,
    },
    // Beside a short name the progress stands at the end of the line, below a long one at its start.
    held: restOfLine,
    // A full-sized target beside a single line of text.
    menu: { width: touch.min, height: touch.min, marginTop: -10, marginRight: -8 },
    menuContent: { alignItems: 'center', justifyContent: 'center' },
    dots: { fontFamily: fonts.bodyBold, fontSize: 22, lineHeight: 26, color: colors.textSecondary },
    progress: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textSecondary },
    done: { color: colors.successText },
    line: { ...typography.bodySmall, color: colors.textSecondary },
    effort: { ...typography.label, color: colors.textPrimary },
  }),
);
