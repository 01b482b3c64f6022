import { replaceEqualDeep } from '@tanstack/react-query';
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { translate as Translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { formatMmSs } from '../../../lib/dates/clockTimes';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, keepsColors, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { isTimed, spokenAmount, targetValue, timeHeadKey } from '../exerciseTargets';
import { DASH } from '../sets/setTable';
import { spokenKind, spokenPlannedSet } from '../sets/spokenSet';
import {
  type OtherExercise,
  type OtherExerciseRow,
  otherExercises,
  type WorkoutSituation,
} from './otherExercises';

export type WorkoutSheetListProps = WorkoutSituation & {
  /** Seconds of rest where an exercise has none of its own. */
  defaultRest: number;
  disabled: boolean;
  onJump: (index: number) => void;
};

/** The other exercises of the running workout, each with a way to go there at once. */
export const WorkoutSheetList = memo(function WorkoutSheetList({
  exercises,
  activeIndex,
  setLogs,
  previousLogs,
  ...cardProps
}: WorkoutSheetListProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const others = useMemo(
    () => otherExercises({ exercises, activeIndex, setLogs, previousLogs }),
    [exercises, activeIndex, setLogs, previousLogs],
  );
  if (others.length === 0) return null;
  return (
    <View style={styles.list}>
      <SectionHeader title={translate('ui.components.workoutSheetList.title')} />
      {others.map((other) => (
        <ExerciseSheet key={other.item.id} other={other} {...cardProps} />
      ))}
    </View>
  );
});

type ExerciseSheetProps = { other: OtherExercise } & Pick<
  WorkoutSheetListProps,
  'defaultRest' | 'disabled' | 'onJump'
>;

/** Every tap works the whole list out anew, and changes a line or two of it. */
const isSame = <Props extends object>(before: Props, after: Props) =>
  replaceEqualDeep(before, after) === before;

const ExerciseSheet = memo(function ExerciseSheet({
  other,
  defaultRest,
  disabled,
  onJump,
}: ExerciseSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { index, item, status, setsDone, rows } = other;
  const { name } = item.exercise;
  const isDone = status === 'done';
  return (
    <Card style={[styles.card, other.supersetLabel !== null && styles.inSuperset]}>
      {other.supersetLabel !== null && <View style={styles.bar} />}
      <View style={styles.heading}>
        <Heading level={3} style={styles.name}>
          {other.supersetLabel === null ? name : `${other.supersetLabel} · ${name}`}
        </Heading>
        <Text style={[styles.status, isDone && styles.done]}>
          {isDone
            ? translate('ui.components.workoutSheetList.doneSets', { count: setsDone })
            : translate(`ui.components.workoutSheetList.${status}`)}
        </Text>
      </View>
      <Text style={styles.target}>
        {translate('ui.components.workoutSheetList.restLine', {
          rest: formatMmSs(item.restSeconds ?? defaultRest),
          sets: item.targetSets,
          reps: targetValue(item, translate),
        })}
      </Text>
      <SetLines item={item} rows={rows} />
      {!isDone && (
        <Button
          variant="outlined"
          label={translate('ui.components.workoutSheetList.logNow')}
          accessibilityLabel={translate('ui.components.workoutSheetList.logNowA11y', { name })}
          disabled={disabled}
          onPress={() => onJump(index)}
        />
      )}
    </Card>
  );
}, isSame);

const SetLines = memo(function SetLines({ item, rows }: Pick<OtherExercise, 'item' | 'rows'>) {
  return (
    <View>
      <ColumnHeads item={item} />
      {rows.map((row) => (
        <SetLine key={row.id} item={item} row={row} />
      ))}
    </View>
  );
}, isSame);

function ColumnHeads({ item }: { item: OtherExercise['item'] }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View aria-hidden style={styles.line}>
      <Text maxFontSizeMultiplier={1.1} style={[styles.head, styles.set]}>
        {translate('ui.components.workoutSheetList.colSet')}
      </Text>
      <Text maxFontSizeMultiplier={1.1} style={[styles.head, styles.previous]}>
        {translate('ui.components.workoutSheetList.colPrevious')}
      </Text>
      <Text maxFontSizeMultiplier={1.1} style={[styles.head, styles.number]}>
        {translate('ui.components.workoutSheetList.colKg')}
      </Text>
      <Text maxFontSizeMultiplier={1.1} style={[styles.head, styles.number]}>
        {translate(isTimed(item) ? timeHeadKey(item) : 'ui.components.workoutSheetList.colReps')}
      </Text>
      <Text maxFontSizeMultiplier={1.1} style={[styles.head, styles.mark]}>
        ✓
      </Text>
    </View>
  );
}

function SetLine({ item, row }: Pick<OtherExercise, 'item'> & { row: OtherExerciseRow }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { label, previous, weight, amount, state } = row;
  const value = [styles.value, state === 'planned' && styles.planned];
  return (
    <View
      accessible
      role="img"
      aria-label={spokenSet(item, row, translate)}
      style={[
        styles.line,
        state === 'pending' && styles.pendingLine,
        state === 'logged' && styles.loggedLine,
      ]}
    >
      <Text style={[value, styles.set, label === 'W' && styles.warmUp]}>{label}</Text>
      <Text style={[styles.last, styles.previous]}>{previous}</Text>
      <Text style={[value, styles.number]}>{weight}</Text>
      <Text style={[value, styles.number]}>{amount}</Text>
      <View style={styles.mark}>
        <SetMark state={state} />
      </View>
    </View>
  );
}

/** Cell by cell, a screen reader would take dozens of steps past the sets of the exercises to come. */
const spokenSet = (item: OtherExercise['item'], row: OtherExerciseRow, translate: typeof Translate) => {
  const { label, amount, state } = row;
  const weight = row.weight === DASH ? '' : row.weight;
  if (state === 'planned') {
    const time = isTimed(item) ? spokenAmount(item, amount, translate) : undefined;
    return spokenPlannedSet({ number: label, weight, reps: amount, time }, translate);
  }
  const status = translate(
    state === 'pending'
      ? 'ui.components.workoutSheetList.waitingToSync'
      : 'ui.components.workoutSheetList.logged',
  );
  const values = spokenAmount(item, `${weight} × ${amount}`.trim(), translate);
  return [spokenKind(label, translate), values, status].join(', ');
};

function SetMark({ state }: Pick<OtherExerciseRow, 'state'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  if (state === 'planned') return <Icon name="check" size={16} color={colors.outlineVariant} />;
  if (state === 'pending') return <Icon name="cloud-off" size={16} color={colors.warningText} />;
  return (
    <View style={[styles.tick, keepsColors]}>
      <Icon name="check" size={14} strokeWidth={3} color={colors.background} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    list: { gap: spacing.md },
    // Without a border to begin with, Android would draw nothing in the card once it has left its superset.
    card: { gap: spacing.sm, overflow: 'hidden', borderWidth: 0 },
    inSuperset: { borderWidth: 1, borderColor: colors.aiAccent },
    bar: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4, backgroundColor: colors.aiAccent },
    heading: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    name: { flexShrink: 1 },
    status: {
      ...typography.meta,
      fontFamily: fonts.bodySemi,
      marginLeft: 'auto',
      color: colors.textSecondary,
    },
    done: { color: colors.successText },
    target: { ...typography.meta, color: colors.textSecondary },
    line: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      minHeight: 32,
      paddingHorizontal: spacing.xs,
      borderRadius: radius.sm,
    },
    pendingLine: { backgroundColor: colors.warningSoft },
    loggedLine: { backgroundColor: colors.successSoft },
    head: { ...typography.caption, fontSize: 11, color: colors.textSecondary },
    value: {
      fontFamily: fonts.bodySemi,
      fontSize: 15,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    planned: { color: colors.textSecondary },
    warmUp: { color: colors.warningText },
    last: { ...typography.meta, color: colors.textSecondary },
    set: { flex: 2 },
    previous: { flex: 5 },
    number: { flex: 3, textAlign: 'center' },
    mark: { flex: 2, alignItems: 'center', textAlign: 'center' },
    tick: {
      width: 20,
      height: 20,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 10,
      backgroundColor: colors.success,
    },
  }),
);
