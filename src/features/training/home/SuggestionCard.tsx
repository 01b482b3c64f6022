import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useDailyReview } from '../../suggestions/useDailyReview';

/** The first of the day's ideas; it opens the review that asks about them. */
export function SuggestionCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const [suggestion] = useDailyReview().suggestions;
  if (!suggestion) return null;
  const { title, why } = suggestion;
  return (
    <PressSurface
      aria-label={translate('ui.train.train.suggestionA11y', { title, why })}
      onPress={() => dispatch(openInTab('Today', 'DailyReview'))}
      radius={radius.card}
      pressedOpacity={0.85}
    >
      <Card style={styles.card}>
        <Eyebrow color={colors.aiText}>{translate('ui.train.train.suggestedEyebrow')}</Eyebrow>
        <Text style={styles.text}>
          <Text style={styles.title}>{title}. </Text>
          {why} {translate('ui.train.train.changesOnlyIfYes')}
        </Text>
      </Card>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, borderWidth: 1, borderColor: colors.aiAccent },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    title: { fontFamily: fonts.bodySemi, color: colors.textPrimary },
  }),
);
