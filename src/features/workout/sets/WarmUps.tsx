import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { WARMUP_SCHEME } from '../../../lib/training/warmUpScheme';
import { readDecimal } from '../../../lib/typedNumbers';
import { Button } from '../../../ui/buttons/Button';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { formatWeight } from '../workoutMaths';
import { useWarmUps, type WarmUps } from './useWarmUps';

/** Says above the set table that warm-ups were added, and takes them back. */
export function WarmUpBanner({ entry, onChange }: Pick<WarmUps, 'entry' | 'onChange'>) {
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
export function WarmUpOffer(props: WarmUps) {
  const { view, entry } = props;
  const add = useWarmUps(props);
  const styles = useStyles();
  const translate = useTranslate();
  const { warmUps, warmUpBaseKg } = entry;
  const weightKg = readDecimal(view.next.weight) ?? 0;
  const isOffered = view.setsDone === 0 && warmUps.length === 0 && weightKg > 0;
  if (!isOffered && warmUps.length === 0) return null;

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
        <View style={styles.about}>
          <Text style={styles.note}>
            {translate('ui.train.activeWorkout.warmupsAbout', {
              percents: joined,
              weight: formatWeight(warmUpBaseKg),
            })}
          </Text>
          <LearnMoreLink topic="warmups" />
        </View>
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
    about: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    add: { borderColor: colors.warningText },
  }),
);
