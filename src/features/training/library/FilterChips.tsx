import { ScrollView, StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Chip, type ChipProps } from '../../../ui/fields/Chip';
import { layout, spacing } from '../../../ui/theme/theme';
import { ALL } from './exerciseFilter';

type FilterChipsProps = {
  choices: readonly string[];
  chosen: string;
  variant: ChipProps['variant'];
  onChoose: (choice: string) => void;
};

/** One row, however many there are. */
export function FilterChips({ choices, chosen, variant, onChoose }: FilterChipsProps) {
  const translate = useTranslate();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {choices.map((choice) => (
        <Chip
          key={choice}
          label={choice === ALL ? translate('ui.train.exerciseLibrary.all') : exerciseWord(choice)}
          selected={choice === chosen}
          variant={variant}
          onPress={() => onChoose(choice)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // As wide as the screen, so that a chip that goes on behind its edge is cut off there.
  row: { flexGrow: 0, flexShrink: 0, marginHorizontal: -layout.screenPadding },
  chips: { gap: spacing.sm, paddingHorizontal: layout.screenPadding, paddingVertical: spacing.xs },
});
