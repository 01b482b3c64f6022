import { StyleSheet, View } from 'react-native';
import type { NormalizedNutritionTargets } from '../../api/nutrition/normalizeNutritionTargets';
import { useTranslate } from '../../i18n/useTranslate';
import { Text } from '../../ui/text/Text';
import { fonts, themed, typography } from '../../ui/theme/theme';

/** Says whose figures the day is held against, or whom those that are worked out suit. */
export function TargetsNote({ targets }: { targets: Readonly<NormalizedNutritionTargets> }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { setByCoach, coachName, note, isDefault } = targets;
  if (!setByCoach) {
    return (
      <View>
        {isDefault && <Text style={styles.note}>{note ?? translate('ui.fuel.fuel.generalTargets')}</Text>}
        <Text style={styles.note}>{translate('ui.lib.learnMore.dailyTargetsForWhom')}</Text>
      </View>
    );
  }
  return (
    <View>
      <Text style={styles.coach}>
        {coachName
          ? translate('coachPlan.targetsSetBy', { coach: coachName })
          : translate('coachPlan.targetsSetByYourCoach')}
      </Text>
      {note && <Text style={styles.note}>{translate('coachPlan.coachNote', { note })}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    coach: { ...typography.meta, fontFamily: fonts.bodySemi, color: colors.accentText },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
