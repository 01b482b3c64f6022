import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type CardTopProps = {
  title: string;
  /** Stands at the end. */
  children?: ReactNode;
};

export function CardTop({ title, children }: CardTopProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text role="heading" aria-level={3} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
    title: { ...typography.h3, flexGrow: 1, color: colors.textPrimary },
  }),
);
