import { StyleSheet, View } from 'react-native';
import type { SetLog } from '../../../api/training/workoutSessions';
import type { translate as Translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { WeightUnit } from '../../../lib/measures/weight';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { FittedText, type FittedTextProps } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { fonts, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { loggedTime } from '../exerciseTargets';
import { isPendingRow } from '../queue/queuedSession';
import { DASH } from '../sets/setTable';
import { rpeColor } from './EffortScale';
import { weightText } from './trackedSet';

type SetHistoryProps = { sets: readonly SetLog[]; unit: WeightUnit; onEdit: (set: SetLog) => void };

const remarkOf = (set: SetLog, translate: typeof Translate) => {
  const { setNumber: number, isWarmup, isDropSet, isFailure, note } = set;
  const tags = [
    isWarmup && translate('ui.train.setRestTracker.tagWarmup'),
    isDropSet && translate('ui.train.setRestTracker.tagDropSet'),
    isFailure && translate('ui.train.setRestTracker.tagFailure'),
  ].filter((tag) => !!tag);
  if (tags.length === 0 && !note) return null;
  const line = translate('ui.train.setRestTracker.setTags', { number, tags: tags.join(', ') });
  if (!note) return line;
  return tags.length > 0 ? `${line} · “${note}”` : `${line.trimEnd()} “${note}”`;
};

/** The sets of the exercise in this workout. */
export function SetHistory({ sets, unit, onEdit }: SetHistoryProps) {
  const styles = useStyles();
  const translate = useTranslate();
  if (sets.length === 0) {
    return (
      <Card>
        <Text style={styles.text}>{translate('ui.train.setRestTracker.noSets')}</Text>
      </Card>
    );
  }
  const remarks = sets.flatMap((set) => {
    const remark = remarkOf(set, translate);
    return remark ? [{ id: set.id, remark }] : [];
  });
  return (
    <Card>
      <View style={styles.row}>
        <Cell style={[styles.head, styles.number]}>{translate('ui.train.setRestTracker.colSet')}</Cell>
        <Cell style={[styles.head, styles.weight]}>{translate('ui.train.setRestTracker.weightLabel')}</Cell>
        <Cell style={[styles.head, styles.reps]}>{translate('ui.train.setRestTracker.repsLabel')}</Cell>
        <Cell style={[styles.head, styles.effort]}>{translate('ui.train.setRestTracker.colEffort')}</Cell>
        <View style={styles.edit} />
      </View>
      {sets.map((set) => (
        <HistoryRow key={set.id} set={set} unit={unit} onEdit={() => onEdit(set)} />
      ))}
      {remarks.map(({ id, remark }) => (
        <Text key={id} style={styles.text}>
          {remark}
        </Text>
      ))}
    </Card>
  );
}

function HistoryRow({ set, unit, onEdit }: { set: SetLog; unit: WeightUnit; onEdit: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { setNumber: number, weightKg, rpe } = set;
  const isPending = isPendingRow(set);
  return (
    <View style={styles.row}>
      <Cell style={[styles.cell, styles.number]}>{number}</Cell>
      <Cell style={[styles.cell, styles.weight]}>
        {weightKg === null ? DASH : `${weightText(weightKg, unit)} ${unit}`}
      </Cell>
      <Cell style={[styles.cell, styles.reps]}>{loggedTime(set, translate) ?? set.reps}</Cell>
      <Cell
        style={[
          styles.cell,
          styles.effort,
          { color: rpe === null ? colors.textMuted : rpeColor(rpe, colors).text },
        ]}
      >
        {rpe === null ? DASH : `${rpe}/10`}
      </Cell>
      <View style={styles.edit}>
        {isPending && <Icon name="cloud-off" size={14} color={colors.warningText} />}
        <TextLink
          label={translate('ui.train.setRestTracker.edit')}
          spokenLabel={translate(
            isPending ? 'ui.train.setRestTracker.editSetPendingA11y' : 'ui.train.setRestTracker.editSetA11y',
            { number },
          )}
          onPress={onEdit}
        />
      </View>
    </View>
  );
}

/** Five columns on a narrow phone leave no room for much larger text. */
const Cell = (props: FittedTextProps) => <FittedText maxFontSizeMultiplier={1.2} {...props} />;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, minHeight: 32 },
    head: { ...typography.caption, fontSize: 12, color: colors.textSecondary },
    cell: {
      fontFamily: fonts.bodySemi,
      fontSize: 15,
      lineHeight: touch.min,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    number: { flex: 2 },
    weight: { flex: 4 },
    reps: { flex: 4 },
    effort: { flex: 4 },
    edit: {
      flex: 3,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      gap: spacing.xs,
    },
    text: { ...typography.meta, paddingTop: spacing.xs, color: colors.textSecondary },
  }),
);
