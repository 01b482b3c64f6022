import { StyleSheet } from 'react-native';
import { Text } from '../../text/Text';
import { fonts, spacing, themed } from '../../theme/theme';

type GroupHeaderProps = { children: string; upper?: boolean };

export function GroupHeader({ children, upper = true }: GroupHeaderProps) {
  const styles = useStyles();
  return (
    <Text role="heading" aria-level={2} style={styles.header}>
      {upper ? children.toUpperCase() : children}
    </Text>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: {
      marginTop: spacing.xs,
      fontFamily: fonts.bodySemi,
      fontSize: 13,
      letterSpacing: 0.8,
      color: colors.textMuted,
    },
  }),
);
