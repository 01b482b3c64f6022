import { StyleSheet } from 'react-native';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { fonts, spacing, themed } from '../theme/theme';

export type SectionLabelProps = {
  children: string;
  /** A quiet label rather than a heading. */
  small?: boolean;
};

export function SectionLabel({ children, small = false }: SectionLabelProps) {
  const styles = useStyles();
  if (small) return <Text style={styles.label}>{children}</Text>;
  return (
    <Heading size="section" style={styles.heading}>
      {children}
    </Heading>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heading: { marginTop: spacing.xs },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, letterSpacing: 0.4, color: colors.textSecondary },
  }),
);
