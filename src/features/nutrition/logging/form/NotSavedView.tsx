import { StyleSheet, View } from 'react-native';
import type { MealType } from '../../../../api/nutrition/mealLogs';
import { useTranslate } from '../../../../i18n/useTranslate';
import { capitalized } from '../../../../lib/capitalized';
import { formatTimeOfDay } from '../../../../lib/dates/clockTimes';
import { localDateString } from '../../../../lib/dates/localDate';
import { formatDayAndTime } from '../../../../lib/dates/timeAgo';
import { clock } from '../../../../platform/clock';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { Icon } from '../../../../ui/Icon';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { effectiveCalories, effectiveName, type MealForm, macrosOf } from './mealForm';
import type { TypedMealState } from './useTypedMeal';

type NotSavedViewProps = {
  meal: TypedMealState;
  form: MealForm;
  mealType: MealType;
  onBack: () => void;
};

/** A typed meal that the server may not have, with the way to try again without logging it twice. */
export function NotSavedView({ meal, form, mealType, onBack }: NotSavedViewProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const today = useLocalDate();
  const mealLabel = translate(`ui.fuel.logMeal.meal${capitalized(mealType)}`);
  const sentAt = meal.attemptedAt ?? clock.now();
  return (
    <ScreenContainer
      edges={['top', 'bottom']}
      title={translate('ui.fuel.logMeal.logMeal')}
      subtitle={
        localDateString(sentAt) === today
          ? translate('ui.fuel.logMeal.failedSubtitle', { meal: mealLabel, time: formatTimeOfDay(sentAt) })
          : `${mealLabel} · ${formatDayAndTime(sentAt)}`
      }
      onBack={onBack}
      backLabel={translate('ui.fuel.logMeal.back')}
    >
      <Card variant="outlined" role="alert" aria-live="assertive" style={styles.alert}>
        <Icon name="circle-alert" size={22} color={colors.danger} />
        <View style={styles.alertTexts}>
          <Text style={styles.title}>{translate('ui.fuel.logMeal.unconfirmedTitle')}</Text>
          <Text style={styles.text}>{translate('ui.fuel.logMeal.unconfirmedBody')}</Text>
          <Text style={styles.text}>
            {translate(meal.isStored ? 'ui.fuel.logMeal.draftOnDevice' : 'ui.fuel.logMeal.draftOnScreen')}
          </Text>
          <Text style={styles.text}>{translate('ui.fuel.logMeal.checkConnection')}</Text>
        </View>
      </Card>
      <Card style={styles.draft}>
        <View style={styles.nameRow}>
          <Text style={styles.name}>{effectiveName(form)}</Text>
          <Pill tone="warning" label={translate('ui.fuel.logMeal.unconfirmed')} />
        </View>
        <Text style={styles.text}>{mealLabel}</Text>
        <Text style={styles.text}>
          {translate('ui.fuel.logMeal.kcalDraft', { value: effectiveCalories(form) })}
        </Text>
        <Text style={styles.text}>{translate('ui.fuel.logMeal.macroSummary', macrosOf(form))}</Text>
      </Card>
      <Text style={styles.text}>{translate('ui.fuel.logMeal.retryNote')}</Text>
      <View style={styles.buttons}>
        <Button
          label={translate(meal.isSending ? 'ui.fuel.logMeal.retrying' : 'ui.fuel.logMeal.retrySaving')}
          disabled={meal.isSending || !meal.canSend}
          onPress={meal.send}
        />
        <Button
          variant="secondary"
          label={translate('ui.fuel.logMeal.editDraft')}
          disabled={meal.isSending}
          onPress={meal.edit}
        />
      </View>
      {meal.isStored && <Text style={styles.text}>{translate('ui.fuel.logMeal.canLeave')}</Text>}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    alert: { flexDirection: 'row', gap: 12, borderColor: colors.danger },
    alertTexts: { flex: 1, gap: spacing.sm },
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    draft: { gap: 4 },
    nameRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
    name: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    buttons: { gap: 12 },
  }),
);
