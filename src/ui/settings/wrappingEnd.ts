import { StyleSheet } from 'react-native';

/**
 * A row's lines of text and what stands at its end. Where a narrow screen or large text leave the lines too
 * little room, the end moves below them.
 */
export const wrappingEnd = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 4 },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 72, gap: 2 },
});
