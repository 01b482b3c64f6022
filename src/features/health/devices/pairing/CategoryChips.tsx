import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { LabelSurface } from '../../../../ui/buttons/LabelSurface';
import { HorizontalScroll } from '../../../../ui/screen/HorizontalScroll';
import { fonts, radius, themed, touch } from '../../../../ui/theme/theme';
import { DEVICE_CATEGORIES } from './deviceCatalogue';

type CategoryChipsProps = {
  /** Null is all of them. */
  selected: string | null;
  onSelect: (categoryKey: string | null) => void;
};

export function CategoryChips({ selected, onSelect }: CategoryChipsProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const chips = [
    { key: null, label: translate('ui.recover.addDevice.allChip') },
    ...DEVICE_CATEGORIES.map(({ key, chip }) => ({ key, label: translate(chip) })),
  ];
  return (
    <HorizontalScroll>
      {chips.map(({ key, label }) => {
        const isSelected = key === selected;
        return (
          <LabelSurface
            key={label}
            label={label}
            selected={isSelected}
            onPress={() => onSelect(key)}
            hitSlop={{ top: (touch.min - 40) / 2, bottom: (touch.min - 40) / 2 }}
            radius={radius.pill}
            pressedOpacity={0.85}
            style={[styles.chip, isSelected && styles.selectedChip]}
            labelStyle={[styles.label, isSelected && styles.selectedLabel]}
          />
        );
      })}
    </HorizontalScroll>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chip: { minHeight: 40, backgroundColor: colors.surfaceRaised },
    selectedChip: { backgroundColor: colors.accent },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textSecondary },
    selectedLabel: { color: colors.textOnAccent },
  }),
);
