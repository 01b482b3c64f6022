import { StyleSheet, View } from 'react-native';
import type { Healthspan } from '../../../api/progress/healthspan';
import { useTranslate } from '../../../i18n/useTranslate';
import { Card } from '../../../ui/cards/Card';
import { FittedText } from '../../../ui/text/FittedText';
import { Text } from '../../../ui/text/Text';
import { useLargeWords } from '../../../ui/theme/textScale';
import { fonts, themed, typography } from '../../../ui/theme/theme';
import { comparedAge } from './comparedAge';
import { fitnessAgeText } from './fitnessAgeText';

/** The member's age beside those that fitness and heart speak of. */
export function AgeTiles({ age, fitness, heart }: Pick<Healthspan, 'age' | 'fitness' | 'heart'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const isStacked = useLargeWords();
  return (
    <Card style={[styles.tiles, !isStacked && styles.row]}>
      <View style={[styles.tile, !isStacked && styles.third]}>
        <FittedText maxFontSizeMultiplier={1.3} style={styles.label}>
          {translate('ui.progress.healthspan.yourAge')}
        </FittedText>
        <FittedText style={styles.value}>{age ?? '—'}</FittedText>
        <Text style={[styles.line, styles.neutral]}>
          {translate(
            age === null ? 'ui.progress.healthspan.addDateOfBirth' : 'ui.progress.healthspan.calendarAge',
          )}
        </Text>
      </View>
      <EstimateTile
        label={translate('ui.progress.healthspan.fitnessAge')}
        estimate={fitness.fitnessAge}
        text={fitnessAgeText(fitness)}
        age={age}
      />
      <EstimateTile
        label={translate('ui.progress.healthspan.heartAge')}
        estimate={heart.heartAge}
        text={heart.heartAge}
        age={age}
      />
    </Card>
  );
}

type EstimateTileProps = {
  label: string;
  estimate: number | null;
  text: string | number | null;
  age: number | null;
};

function EstimateTile({ label, estimate, text, age }: EstimateTileProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const isStacked = useLargeWords();
  const compared = comparedAge(estimate, age);
  return (
    <View style={[styles.tile, !isStacked && styles.third]}>
      <FittedText maxFontSizeMultiplier={1.3} style={styles.label}>
        {label}
      </FittedText>
      <FittedText style={styles.value}>{text ?? '—'}</FittedText>
      {compared && (
        <Text style={[styles.line, styles[compared.tone]]}>
          {translate(compared.text, { count: compared.count })}
        </Text>
      )}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tiles: { gap: 10 },
    row: { flexDirection: 'row' },
    tile: { gap: 2 },
    third: { flex: 1, minWidth: 0 },
    label: { ...typography.meta, color: colors.textSecondary },
    value: { ...typography.display, fontVariant: ['tabular-nums'], color: colors.textPrimary },
    // Three of them side by side need every point of a narrow phone.
    line: { ...typography.meta, fontFamily: fonts.bodyMedium, letterSpacing: 0 },
    neutral: { color: colors.textSecondary },
    good: { color: colors.successText },
    bad: { color: colors.warningText },
  }),
);
