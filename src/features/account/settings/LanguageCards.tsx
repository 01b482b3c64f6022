import { StyleSheet, View } from 'react-native';
import type { LanguageCode } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { LanguageOption } from '../../../lib/spokenLanguages';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { useTextScale } from '../../../ui/theme/textScale';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

type LanguageCardsProps = {
  languages: readonly LanguageOption[];
  chosen: LanguageCode;
  onChoose: (code: LanguageCode) => void;
};

/** The longest names just fit half a narrow phone. */
const LARGEST_IN_TWO_COLUMNS = 1.1;

/** Each by its own name and in English, so that whoever has lost their way in a language finds back to theirs. */
export function LanguageCards({ languages, chosen, onChoose }: LanguageCardsProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const width = useTextScale() > LARGEST_IN_TWO_COLUMNS ? '100%' : '50%';
  return (
    <View role="radiogroup" aria-label={translate('ui.more.languageSelection.title')} style={styles.grid}>
      {languages.map(({ code, native, english }) => {
        const isChosen = code === chosen;
        return (
          <View key={code} style={[styles.cell, { width }]}>
            <PressSurface
              role="radio"
              aria-label={english}
              selected={isChosen}
              onPress={() => onChoose(code)}
              radius={radius.card}
              pressedOpacity={0.88}
              style={[styles.card, isChosen && styles.chosenCard]}
              contentStyle={styles.content}
            >
              <View style={styles.names}>
                <FittedText style={styles.native}>{native}</FittedText>
                <Text style={styles.english}>{english}</Text>
              </View>
              <View style={[styles.mark, isChosen && styles.chosenMark]}>
                {isChosen && <Icon name="check" size={14} strokeWidth={3} color={colors.textOnAccent} />}
              </View>
            </PressSurface>
          </View>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
    cell: { padding: spacing.xs },
    card: { borderWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
    chosenCard: { borderColor: colors.accent, backgroundColor: colors.secondaryContainer },
    content: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, padding: 12 },
    names: { flex: 1 },
    native: { fontFamily: fonts.displayBold, fontSize: 16, lineHeight: 24, color: colors.textPrimary },
    english: { ...typography.meta, color: colors.textMuted },
    mark: {
      width: 22,
      height: 22,
      borderRadius: 11,
      borderWidth: 2,
      borderColor: colors.outline,
      alignItems: 'center',
      justifyContent: 'center',
    },
    chosenMark: { borderColor: colors.accent, backgroundColor: colors.accent },
  }),
);
