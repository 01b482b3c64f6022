import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text/Text';
import { radius, spacing, themed, typography } from '../theme/theme';

export const LongWordsContext = createContext(false);

const lengthen = (text: string) => text.replace(/\p{L}{4,}/gu, (word) => word + word.toLowerCase());

/** Gives back a text as it is, or with words as long as some of the app's languages have them. */
export const useSampleText = () => {
  const longWords = useContext(LongWordsContext);
  return longWords ? lengthen : (text: string) => text;
};

type SampleProps = { name: string; children: ReactNode };

/** One state of a block, or a few that belong together, under a name. */
export function Sample({ name, children }: SampleProps) {
  const styles = useStyles();
  return (
    <View style={styles.sample}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

/** Side by side, on as many lines as it takes. */
export function SampleRow({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={styles.row}>{children}</View>;
}

/** A frame of a phone's size for blocks that fill a screen. */
export function SampleScreen({ children }: { children: ReactNode }) {
  const styles = useStyles();
  return <View style={styles.screen}>{children}</View>;
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    sample: { gap: spacing.sm },
    name: { ...typography.caption, color: colors.textMuted },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.md },
    screen: {
      height: 600,
      borderWidth: 1,
      borderColor: colors.outlineVariant,
      borderRadius: radius.large,
      overflow: 'hidden',
    },
  }),
);
