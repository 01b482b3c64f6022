import { StyleSheet, View } from 'react-native';
import { Chip, type ChipProps } from '../../../ui/fields/Chip';
import { spacing } from '../../../ui/theme/theme';

type ChipChoice = Pick<ChipProps, 'label' | 'selected' | 'onPress'>;

export function ChipRow({ choices }: { choices: readonly ChipChoice[] }) {
  return (
    <View style={styles.row}>
      {choices.map((choice) => (
        <Chip key={choice.label} {...choice} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
