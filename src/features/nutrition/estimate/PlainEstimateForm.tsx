import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { readWhole } from '../../../lib/typedNumbers';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { MAX_NAME_LENGTH } from '../logging/form/mealForm';
import { SaveMealTick } from '../SaveMealTick';
import type { EstimateReviewProps } from './estimateReview';

const FIGURES = {
  calories: 'ui.fuel.confirmFoodEstimate.calories',
  proteinG: 'ui.fuel.confirmFoodEstimate.proteinG',
  carbsG: 'ui.fuel.confirmFoodEstimate.carbsG',
  fatG: 'ui.fuel.confirmFoodEstimate.fatG',
} as const;
type Figure = keyof typeof FIGURES;

/** An estimate of a meal as a whole, without its foods. */
export function PlainEstimateForm({ estimate, isLogging, onLog, onBack }: EstimateReviewProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [name, setName] = useState(estimate.name ?? '');
  const [figures, setFigures] = useState<Record<Figure, string>>({
    calories: String(estimate.calories ?? ''),
    proteinG: String(estimate.proteinG ?? 0),
    carbsG: String(estimate.carbsG ?? 0),
    fatG: String(estimate.fatG ?? 0),
  });
  const [isSaved, setIsSaved] = useState(false);

  const field = (figure: Figure) => (
    <TextField
      label={translate(FIGURES[figure])}
      keyboardType="number-pad"
      value={figures[figure]}
      onChangeText={(text) => setFigures({ ...figures, [figure]: text })}
      containerStyle={figure === 'calories' ? undefined : styles.macro}
    />
  );
  const log = () =>
    onLog(
      {
        name: name.trim(),
        calories: readWhole(figures.calories),
        proteinG: readWhole(figures.proteinG),
        carbsG: readWhole(figures.carbsG),
        fatG: readWhole(figures.fatG),
      },
      isSaved,
    );
  return (
    <ScreenContainer
      edges={['top', 'bottom']}
      title={translate('ui.fuel.confirmFoodEstimate.confirmTitle')}
      subtitle={translate('ui.fuel.confirmFoodEstimate.quotedDescription', {
        description: estimate.description,
      })}
    >
      <Card style={styles.card}>
        <Heading>{`✨ ${translate('ui.fuel.confirmFoodEstimate.aiEstimateHeading')}`}</Heading>
        <Text style={styles.text}>{translate('ui.fuel.confirmFoodEstimate.guessBody')}</Text>
        <TextField
          label={translate('ui.fuel.confirmFoodEstimate.whatYouAte')}
          maxLength={MAX_NAME_LENGTH}
          value={name}
          onChangeText={setName}
        />
        {field('calories')}
        <View style={styles.macros}>
          {field('proteinG')}
          {field('carbsG')}
          {field('fatG')}
        </View>
      </Card>
      <SaveMealTick checked={isSaved} onChange={setIsSaved} />
      <View style={styles.buttons}>
        <Button
          label={translate('ui.fuel.confirmFoodEstimate.logIt')}
          loading={isLogging}
          disabled={!name.trim() || !figures.calories.trim()}
          onPress={log}
        />
        <Button
          variant="secondary"
          label={translate('ui.fuel.confirmFoodEstimate.cancel')}
          onPress={onBack}
        />
      </View>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    // Side by side where three fields fit, also with larger text.
    macros: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
    macro: { flexGrow: 1, flexShrink: 1, flexBasis: 88 },
    buttons: { gap: 12 },
  }),
);
