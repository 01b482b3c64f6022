import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Heading } from '../../../ui/text/Heading';
import { spacing } from '../../../ui/theme/theme';

type CardTopProps = {
  title: string;
  /** Stands at the end. */
  children?: ReactNode;
};

export function CardTop({ title, children }: CardTopProps) {
  return (
    <View style={styles.row}>
      <Heading level={3} style={styles.title}>
        {title}
      </Heading>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  title: { flexGrow: 1 },
});
