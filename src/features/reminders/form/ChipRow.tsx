import { StyleSheet, View } from 'react-native';
import { Chip } from '../../../ui/fields/Chip';
import { spacing } from '../../../ui/theme/theme';

export type ChipChoice = { label: string; selected: boolean; onPress: () => void };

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
