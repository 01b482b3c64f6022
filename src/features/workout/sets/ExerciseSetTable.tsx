import type { Ref } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { isTimed, spokenAmount, timeHeadKey } from '../exerciseTargets';
import type { SessionExerciseItem } from '../sessionExercises';
import { formatSetValues, formatWeight } from '../workoutMaths';
import { EnteredSetRow } from './EnteredSetRow';
import { LaterSetRow } from './LaterSetRow';
import { LoggedSetRow } from './LoggedSetRow';
import { setColumns } from './SetRowFrame';
import type { SetEntry } from './setEntry';
import { DASH, type PersonalRecord, type SetTableView } from './setTable';

/** The row that is logged next is always the same one to React: the keyboard's focus stays on its button. */
const NEXT = 'next';

export type ExerciseSetTableProps = {
  item: SessionExerciseItem;
  view: SetTableView;
  entry: SetEntry;
  canLog: boolean;
  /** The row that is logged next. */
  nextRow: Ref<View>;
  onOpenLogged: (id: string) => void;
  /** With the place of a planned warm-up, or without one for the next working set. */
  onEdit: (warmUp?: number) => void;
  onLog: (warmUp?: number) => void;
};

export function ExerciseSetTable({
  item,
  view,
  entry,
  canLog,
  nextRow,
  onOpenLogged,
  onEdit,
  onLog,
}: ExerciseSetTableProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const none = translate('ui.train.activeWorkout.none');
  const { next } = view;
  return (
    <View style={styles.table}>
      <ColumnHeads item={item} />
      {view.rows.map((row) => (
        <LoggedSetRow
          key={row.id}
          {...row}
          values={spokenAmount(item, row.values, translate)}
          onOpen={onOpenLogged}
        />
      ))}
      {view.best && <BestBadge record={view.best} />}
      {[
        ...entry.warmUps.map((warmUp, index) => {
          const weight = warmUp.weightKg === null ? '' : formatWeight(warmUp.weightKg);
          return (
            <EnteredSetRow
              key={index === 0 ? NEXT : index}
              ref={index === 0 ? nextRow : undefined}
              isWarmUp
              label="W"
              labelColor={colors.warningText}
              previous={DASH}
              weight={weight}
              reps={String(warmUp.reps)}
              spokenWeight={translate('ui.train.activeWorkout.warmupWeightA11y', { weight: weight || none })}
              spokenReps={translate('ui.train.activeWorkout.warmupRepsA11y', { reps: warmUp.reps })}
              spokenLog={translate('ui.train.activeWorkout.logWarmupA11y', {
                values: formatSetValues(warmUp),
              })}
              canLog={canLog && warmUp.reps > 0}
              onEdit={() => onEdit(index)}
              onLog={() => onLog(index)}
            />
          );
        }),
        view.setsToDo > 0 && (
          <EnteredSetRow
            key={entry.warmUps.length === 0 ? NEXT : 'working'}
            ref={entry.warmUps.length === 0 ? nextRow : undefined}
            label={entry.kind === 'normal' ? String(next.number) : entry.kind === 'drop' ? 'D' : 'F'}
            labelColor={entry.kind === 'normal' ? undefined : colors.aiText}
            previous={next.previous}
            weight={next.weight}
            reps={next.reps}
            spokenWeight={translate('ui.train.activeWorkout.weightA11y', { weight: next.weight || none })}
            spokenReps={translate('ui.train.activeWorkout.repsA11y', {
              reps: spokenAmount(item, next.reps, translate) || none,
            })}
            spokenLog={translate('ui.train.activeWorkout.logSetA11y', { number: next.number })}
            canLog={canLog && next.canLog}
            onEdit={() => onEdit()}
            onLog={() => onLog()}
          />
        ),
      ]}
      {view.later.map((row) => (
        <LaterSetRow
          key={row.number}
          {...row}
          weight={next.weight}
          reps={next.reps}
          time={isTimed(item) ? spokenAmount(item, next.reps, translate) : undefined}
        />
      ))}
    </View>
  );
}

function ColumnHeads({ item }: Pick<ExerciseSetTableProps, 'item'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const head = (text: string, column: TextStyle) => (
    <FittedText maxFontSizeMultiplier={1.1} style={[styles.head, column]}>
      {text}
    </FittedText>
  );
  return (
    <View style={styles.heads}>
      {head(translate('ui.train.activeWorkout.colSet'), setColumns.label)}
      {head(translate('ui.train.activeWorkout.colPrevious'), setColumns.previous)}
      {head(translate('ui.train.activeWorkout.colKg'), setColumns.weight)}
      {head(
        translate(isTimed(item) ? timeHeadKey(item) : 'ui.train.activeWorkout.colReps'),
        setColumns.amount,
      )}
      {head('✓', setColumns.mark)}
    </View>
  );
}

function BestBadge({ record }: { record: PersonalRecord }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { weightKg, reps } = record;
  const hasWeight = weightKg !== null;
  const values = { count: reps, reps, weight: hasWeight ? formatWeight(weightKg) : null };
  const text = translate(
    hasWeight ? 'ui.train.activeWorkout.pbBadgeWeight' : 'ui.train.activeWorkout.pbBadge',
    values,
  );
  const spoken = translate(
    hasWeight ? 'ui.train.activeWorkout.pbA11yWeight' : 'ui.train.activeWorkout.pbA11y',
    values,
  );
  return (
    <View style={styles.badge}>
      <Icon name="trophy" size={18} color={colors.accentText} />
      <Text {...spokenLabelProps(spoken, text)} style={styles.badgeText}>
        {text}
      </Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    table: { gap: 4 },
    heads: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: spacing.xs },
    head: {
      ...typography.caption,
      fontSize: 12,
      letterSpacing: 0.2,
      textAlign: 'center',
      color: colors.textSecondary,
    },
    badge: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      gap: 6,
      paddingHorizontal: 12,
      paddingVertical: 6,
      borderRadius: radius.pill,
      backgroundColor: colors.accentSoft,
    },
    badgeText: { fontFamily: fonts.bodyBold, fontSize: 15, color: colors.accentText },
  }),
);
