import { StyleSheet } from 'react-native';
import { sectionTitleStyle } from '../screen/SectionHeader';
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
    <Text role="heading" aria-level={2} style={styles.heading}>
      {children}
    </Text>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    heading: { ...sectionTitleStyle, marginTop: spacing.xs, color: colors.textPrimary },
    label: { fontFamily: fonts.bodySemi, fontSize: 13, letterSpacing: 0.4, color: colors.textSecondary },
  }),
);
