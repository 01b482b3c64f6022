import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { todayMealLogsQuery } from '../../../../api/nutrition/mealLogs';
import { useNutritionTargets } from '../../../../api/nutrition/useNutritionTargets';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Card } from '../../../../ui/cards/Card';
import { LearnMoreLink } from '../../../../ui/learnMore/LearnMoreLink';
import { Text } from '../../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../../ui/theme/theme';
import { PercentBar } from '../../PercentBar';
import { proteinToday } from './proteinToday';

/** How far this meal would bring the member today; nothing as long as today's meals aren't known. */
export function ProteinCard({ recipeG }: { recipeG: number }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { data: meals } = useQuery(todayMealLogsQuery());
  const { proteinG: target, setByCoach, coachName, isDefault } = useNutritionTargets();
  if (!meals) return null;
  const { left, covers } = proteinToday(target, meals, recipeG);
  return (
    <Card style={styles.card}>
      <Text role="heading" aria-level={2} style={styles.heading}>
        {translate('ui.fuel.recipeCookMode.proteinToday')}
      </Text>
      <Text style={styles.text}>
        {left > 0
          ? translate(`ui.fuel.recipeCookMode.${isDefault ? 'proteinCovers' : 'proteinCoversOwn'}`, {
              covers,
              left,
              target,
            })
          : translate(`ui.fuel.recipeCookMode.${isDefault ? 'proteinReached' : 'proteinReachedOwn'}`, {
              target,
            })}
      </Text>
      {left > 0 && <PercentBar percent={(covers / left) * 100} color={colors.accent} />}
      {setByCoach && (
        <Text style={styles.coach}>
          {coachName
            ? translate('coachPlan.targetsSetBy', { coach: coachName })
            : translate('coachPlan.targetsSetByYourCoach')}
        </Text>
      )}
      <LearnMoreLink topic="daily_targets" label={translate('ui.fuel.recipeCookMode.aboutTarget')} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 10 },
    heading: { ...typography.label, letterSpacing: 1, color: colors.textSecondary },
    text: { ...typography.body, color: colors.textPrimary },
    coach: { ...typography.meta, color: colors.textSecondary },
  }),
);
