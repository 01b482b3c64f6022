import { StyleSheet, View } from 'react-native';
import { optionLabel } from '../../../lib/account/optionLabels';
import { Chip, type ChipProps } from '../../../ui/fields/Chip';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { spacing } from '../../../ui/theme/theme';

type AnswerChipsProps = {
  title: string;
  options: readonly string[];
  chosen: readonly string[];
  variant?: ChipProps['variant'];
  onPress: (option: string) => void;
};

/** A question with as many answers as hold. */
export function AnswerChips({ title, options, chosen, variant, onPress }: AnswerChipsProps) {
  return (
    <>
      <GroupHeader>{title}</GroupHeader>
      <View role="group" aria-label={title} style={styles.chips}>
        {options.map((option) => (
          <Chip
            key={option}
            variant={variant}
            label={optionLabel(option)}
            selected={chosen.includes(option)}
            onPress={() => onPress(option)}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
