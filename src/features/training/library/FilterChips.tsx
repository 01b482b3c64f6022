import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Chip, type ChipProps } from '../../../ui/fields/Chip';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { ALL } from './exerciseFilter';

type FilterChipsProps = {
  /** Said by screen readers: "Back" is a muscle here. */
  label: string;
  choices: readonly string[];
  chosen: string;
  variant: ChipProps['variant'];
  onChoose: (choice: string) => void;
};

export function FilterChips({ label, choices, chosen, variant, onChoose }: FilterChipsProps) {
  const translate = useTranslate();
  return (
    <HorizontalScroll role="group" aria-label={label}>
      {choices.map((choice) => (
        <Chip
          key={choice}
          label={choice === ALL ? translate('ui.train.exerciseLibrary.all') : exerciseWord(choice)}
          selected={choice === chosen}
          variant={variant}
          onPress={() => onChoose(choice)}
        />
      ))}
    </HorizontalScroll>
  );
}
