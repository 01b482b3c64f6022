import { StyleSheet } from 'react-native';
import { useWordScale } from '../theme/textScale';
import { restOfLine } from '../theme/theme';

/** What a row title's longest word mostly needs. */
const WORD_WIDTH = 80;

/**
 * A row's lines of text and what stands at its end. Where a narrow screen or large text leave the lines too
 * little room, the end moves below them.
 */
export const useWrappingEnd = (narrowest = WORD_WIDTH) => {
  const flexBasis = narrowest * useWordScale();
  return { row: styles.row, lines: [styles.lines, { flexBasis }] };
};

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  lines: { ...restOfLine, gap: 2 },
});
