import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../buttons/PressSurface';
import { Text } from '../text/Text';
import { fonts, radius, themed } from '../theme/theme';

type RoundChoice<Value> = { value: Value; letter: string; name: string };

type RoundChoicesProps<Value extends string | number> = {
  choices: readonly RoundChoice<Value>[];
  chosen: readonly Value[];
  onToggle: (value: Value) => void;
};

/** The days of a week beside each other, each a letter in a circle. */
export function RoundChoices<Value extends string | number>({
  choices,
  chosen,
  onToggle,
}: RoundChoicesProps<Value>) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      {choices.map(({ value, letter, name }) => {
        const selected = chosen.includes(value);
        return (
          <PressSurface
            key={value}
            aria-label={name}
            selected={selected}
            onPress={() => onToggle(value)}
            hitSlop={REACH}
            radius={SIZE / 2}
            ringOffset={1}
            pressedOpacity={0.7}
            style={[styles.choice, selected && styles.selected]}
            contentStyle={styles.content}
          >
            <Text maxFontSizeMultiplier={1.2} style={[styles.letter, selected && styles.selectedLetter]}>
              {letter}
            </Text>
          </PressSurface>
        );
      })}
    </View>
  );
}

const SIZE = 38;
/** Seven fingers' width don't fit beside each other on a narrow phone; the targets meet in the middle. */
const REACH = { top: 6, bottom: 6, left: 2, right: 2 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'space-between' },
    choice: {
      width: SIZE,
      height: SIZE,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      borderRadius: radius.pill,
    },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    content: { alignItems: 'center', justifyContent: 'center' },
    letter: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textPrimary },
    selectedLetter: { color: colors.onPrimary },
  }),
);
