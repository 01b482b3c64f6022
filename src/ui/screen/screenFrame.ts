import { StyleSheet } from 'react-native';
import { layout, spacing, themed } from '../theme/theme';

/** What the frames of all screens have in common. */
export const useScreenFrame = themed((colors) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background },
    /** Takes the height that the header and the footer leave. */
    room: { flex: 1 },
    /** Keeps lines short enough to read on a wide screen. */
    column: {
      width: '100%',
      maxWidth: layout.maxContentWidth,
      alignSelf: 'center',
      paddingHorizontal: layout.screenPadding,
    },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      minHeight: 64,
      paddingTop: 4,
      paddingBottom: 8,
    },
    body: { gap: spacing.md, paddingBottom: spacing.xl },
    footer: { gap: spacing.sm, paddingVertical: spacing.sm },
  }),
);
