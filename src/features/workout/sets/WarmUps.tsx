import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { Text } from '../../../ui/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme';
import type { SessionExerciseItem } from '../sessionExercises';
import { formatWeight, loadingStepKg, WARMUP_SCHEME, warmUpSets } from '../workoutMaths';
import { readDecimal, type SetEntry } from './setEntry';
import type { SetTableView } from './setTable';

type WarmUpsProps = {
  item: SessionExerciseItem;
  view: SetTableView;
  entry: SetEntry;
  onChange: (entry: SetEntry) => void;
};

/** Says above the set table that warm-ups were added, and takes them back. */
export function WarmUpBanner({ entry, onChange }: Pick<WarmUpsProps, 'entry' | 'onChange'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { warmUps, warmUpBaseKg } = entry;
  if (warmUps.length === 0 || warmUpBaseKg === null) return null;
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        <Text style={styles.title}>
          {translate('ui.train.activeWorkout.warmupsAdded', { count: warmUps.length })}
        </Text>
        <Text style={styles.note}>
          {translate('ui.train.activeWorkout.warmupsFrom', { weight: formatWeight(warmUpBaseKg) })}
        </Text>
      </View>
      <Button
        variant="text"
        label={translate('ui.train.activeWorkout.undo')}
        accessibilityLabel={translate('ui.train.activeWorkout.undoWarmupsA11y')}
        onPress={() => onChange({ ...entry, warmUps: [], warmUpBaseKg: null })}
      />
    </View>
  );
}

/** Offers warm-ups below the set table, and explains those that are there. */
export function WarmUpOffer({ item, view, entry, onChange }: WarmUpsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { warmUps, warmUpBaseKg } = entry;
  const weightKg = readDecimal(view.next.weight) ?? 0;
  const isOffered = view.setsDone === 0 && warmUps.length === 0 && weightKg > 0;
  if (!isOffered && warmUps.length === 0) return null;

  const add = () => {
    const planned = warmUpSets(weightKg, loadingStepKg(item.exercise.equipment));
    if (planned.length > 0) onChange({ ...entry, warmUps: planned, warmUpBaseKg: weightKg });
    else {
      showNotice(
        translate('ui.train.activeWorkout.noWarmupsTitle'),
        translate('ui.train.activeWorkout.noWarmupsBody', { weight: formatWeight(weightKg) }),
      );
    }
  };
  const percents = WARMUP_SCHEME.map(({ pct }) => `${Math.round(pct * 100)}%`);
  const joined = `${percents.slice(0, -1).join(', ')} ${translate('ui.train.activeWorkout.andJoiner')} ${percents.at(-1)}`;
  return (
    <View style={styles.offer}>
      {isOffered && (
        <Button
          variant="outlined"
          label={translate('ui.train.activeWorkout.addWarmups')}
          onPress={add}
          style={styles.add}
        />
      )}
      {warmUpBaseKg !== null && warmUps.length > 0 && (
        <Text style={styles.note}>
          {translate('ui.train.activeWorkout.warmupsAbout', {
            percents: joined,
            weight: formatWeight(warmUpBaseKg),
          })}
        </Text>
      )}
      <Text style={styles.note}>{translate('ui.train.activeWorkout.warmupsNote')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    banner: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingLeft: 12,
      paddingVertical: spacing.xs,
      borderRadius: radius.md,
      backgroundColor: colors.warningSoft,
    },
    texts: { flex: 1 },
    title: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.warningText },
    note: { ...typography.meta, color: colors.textSecondary },
    offer: { gap: spacing.xs },
    add: { borderColor: colors.warningText },
  }),
);
