import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch } from '../../../ui/theme/theme';

type EffortPickerProps = { value: number | null; onChange: (effort: number | null) => void };

const EFFORTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

/** How hard a set was, from 1 to 10. The chosen number takes the choice back. */
export function EffortPicker({ value, onChange }: EffortPickerProps) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.grid}>
      {EFFORTS.map((effort) => {
        const selected = effort === value;
        return (
          <PressSurface
            key={effort}
            aria-label={translate('ui.components.setQuickEditSheet.effortA11y', { n: effort })}
            selected={selected}
            onPress={() => onChange(selected ? null : effort)}
            radius={radius.md}
            ringOffset={1}
            pressedOpacity={0.7}
            style={[styles.button, selected && styles.selected]}
            contentStyle={styles.content}
          >
            <Text style={[styles.label, selected && styles.selectedLabel]}>{effort}</Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    // Two rows of five: ten in one would each be half as wide as a finger.
    button: {
      flexGrow: 1,
      flexBasis: '17%',
      minHeight: touch.min,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
    },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    content: { alignItems: 'center', justifyContent: 'center' },
    label: { fontFamily: fonts.bodySemi, fontSize: 17, color: colors.textPrimary },
    selectedLabel: { color: colors.onPrimary },
  }),
);
