import { StyleSheet, View } from 'react-native';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

export type FormHeadingProps = {
  title: string;
  /** Such as that it may be left out. */
  mark?: string;
};

export function FormHeading({ title, mark }: FormHeadingProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Heading>{title}</Heading>
      {mark && <Text style={styles.mark}>{mark}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'baseline',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    mark: { ...typography.meta, color: colors.textMuted },
  }),
);
