import { ScrollView, StyleSheet, View } from 'react-native';
import type { Recipe } from '../../../../api/nutrition/recipes';
import { useSavedRecipes } from '../../../../api/nutrition/useSavedRecipes';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { Icon } from '../../../../ui/Icon';
import { useScreenFrame } from '../../../../ui/screen/screenFrame';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { ProteinCard } from './ProteinCard';
import { RatingChoice } from './RatingChoice';

type FinishPageProps = { recipe: Recipe; isLogging: boolean; onLog: () => void };

export function FinishPage({ recipe, isLogging, onLog }: FinishPageProps) {
  const { colors } = useTheme();
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { isSaved, toggle } = useSavedRecipes();
  const { id, name, calories, proteinG, carbsG, fatG } = recipe;
  const saved = isSaved(id);
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={screenFrame.room}
        contentContainerStyle={styles.body}
      >
        <View style={styles.ready}>
          <View style={styles.badge}>
            <Icon name="check" size={36} strokeWidth={2.5} color={colors.successText} />
          </View>
          <Text style={styles.eyebrow}>{translate('ui.fuel.recipeCookMode.readyToEat')}</Text>
          <Heading level={1} size="h1" style={styles.name}>
            {name}
          </Heading>
          <Text style={styles.macros}>
            {translate('ui.fuel.recipeCookMode.macroSummary', {
              calories,
              protein: proteinG,
              carbs: carbsG,
              fat: fatG,
            })}
          </Text>
        </View>
        <ProteinCard recipeG={proteinG} />
        <RatingChoice recipeId={id} />
      </ScrollView>
      <View style={styles.footer}>
        <Button
          label={translate(
            isLogging ? 'ui.fuel.recipeCookMode.logging' : 'ui.fuel.recipeCookMode.logThisMeal',
          )}
          loading={isLogging}
          onPress={onLog}
          style={styles.button}
        />
        <Button
          variant="secondary"
          label={translate(
            saved ? 'ui.fuel.recipeCookMode.savedToRecipes' : 'ui.fuel.recipeCookMode.saveRecipe',
          )}
          onPress={() => {
            if (!saved) toggle(id);
          }}
          style={styles.button}
        />
      </View>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    body: { gap: spacing.lg, paddingBottom: spacing.lg },
    ready: { alignItems: 'center', gap: spacing.sm },
    badge: {
      width: 72,
      height: 72,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 36,
      backgroundColor: colors.successSoft,
    },
    eyebrow: { ...typography.label, letterSpacing: 1, color: colors.successText },
    name: { textAlign: 'center' },
    macros: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
    footer: { gap: spacing.sm, paddingVertical: 12 },
    button: { minHeight: 56 },
  }),
);
