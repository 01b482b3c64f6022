import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';

type RecipeMethodProps = { steps: readonly string[]; onCook: () => void };

export function RecipeMethod({ steps, onCook }: RecipeMethodProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.method}>
      <View style={styles.header}>
        <Heading size="section">{translate('ui.fuel.recipeDetail.instructions')}</Heading>
        <LabelSurface
          label={translate('ui.fuel.recipeDetail.startCooking')}
          aria-label={translate('ui.fuel.recipeDetail.startCookingA11y')}
          mark={<Icon name="play" size={16} color={colors.textOnAccent} />}
          onPress={onCook}
          radius={radius.pill}
          pressedOpacity={0.85}
          style={styles.cook}
          labelStyle={styles.cookLabel}
        />
      </View>
      {steps.map((step, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps are told apart by nothing but their number
        <View key={index} style={styles.step}>
          <Text style={styles.number}>
            {translate('ui.fuel.recipeDetail.stepLabel', { step: index + 1 })}
          </Text>
          <Text style={styles.text}>{step}</Text>
        </View>
      ))}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    method: { gap: spacing.md },
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: spacing.sm,
    },
    cook: { minHeight: touch.min, backgroundColor: colors.accent },
    cookLabel: { fontFamily: fonts.bodySemi, fontSize: 15, color: colors.textOnAccent },
    step: { gap: 2 },
    number: { ...typography.label, color: colors.accentText },
    text: { ...typography.body, color: colors.textPrimary },
  }),
);
