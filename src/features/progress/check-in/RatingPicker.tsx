import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../ui/theme/theme';

const RATINGS = [1, 2, 3, 4, 5];

type RatingPickerProps = {
  label: string;
  best: number;
  value: number | undefined;
  onChange: (rating: number) => void;
};

export function RatingPicker({ label, best, value, onChange }: RatingPickerProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const question = `${label} (${translate('recover.metrics.scale', { best })})`;
  return (
    <View role="radiogroup" aria-label={question} style={styles.picker}>
      <Text style={styles.label}>{question}</Text>
      <View style={styles.row}>
        {RATINGS.map((rating) => {
          const selected = rating === value;
          return (
            <PressSurface
              key={rating}
              role="radio"
              aria-label={translate('ui.more.checkIn.ratingA11y', { label, n: rating })}
              selected={selected}
              onPress={() => onChange(rating)}
              radius={radius.sm}
              pressedOpacity={0.85}
              style={[styles.chip, selected && styles.selectedChip]}
              contentStyle={styles.content}
            >
              <Text style={[styles.number, selected && styles.selectedNumber]}>{rating}</Text>
            </PressSurface>
          );
        })}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    picker: { gap: spacing.sm },
    label: { ...typography.label, color: colors.textSecondary },
    row: { flexDirection: 'row', gap: spacing.sm },
    chip: { flex: 1, minHeight: touch.min, borderWidth: 1, borderColor: colors.outlineVariant },
    selectedChip: { borderColor: 'transparent', backgroundColor: colors.secondaryContainer },
    content: { alignItems: 'center', justifyContent: 'center' },
    number: { fontFamily: fonts.bodyMedium, fontSize: 16, color: colors.onSurfaceVariant },
    selectedNumber: { fontFamily: fonts.bodyBold, color: colors.onSecondaryContainer },
  }),
);
