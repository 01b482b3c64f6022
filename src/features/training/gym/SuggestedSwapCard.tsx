import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GymSwapSuggestion } from '../../../api/training/gym';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { fmtGymDate } from '../../../lib/training/gymFormat';
import { Button } from '../../../ui/buttons/Button';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { setSwap } from '../../workout/swaps';

type SuggestedSwapCardProps = {
  workoutId: string;
  suggestion: GymSwapSuggestion;
  onChooseAnother: () => void;
};

/** For an exercise whose machine is out of order or missing: what works the same muscle here. */
export function SuggestedSwapCard({ workoutId, suggestion, onChooseAnother }: SuggestedSwapCardProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [whyVisible, setWhyVisible] = useState(false);
  const { from, to, toEquipmentLabel, unavailableEquipmentName, updatedAt, reason } = suggestion;
  const notice = () => {
    const names = { from: from.name, to: to.name };
    const target = toEquipmentLabel && exerciseWord(toEquipmentLabel).toLowerCase();
    if (updatedAt === null) {
      return target
        ? translate('ui.train.gymWorkout.missingNoticeWithTarget', { ...names, target })
        : translate('ui.train.gymWorkout.missingNotice', names);
    }
    const equipment = exerciseWord(unavailableEquipmentName).toLowerCase();
    const facts = { ...names, equipment, date: fmtGymDate(updatedAt) };
    return target
      ? translate('ui.train.gymWorkout.swapNoticeWithTarget', { ...facts, target })
      : translate('ui.train.gymWorkout.swapNotice', facts);
  };
  return (
    <View style={styles.card}>
      <Heading style={styles.title}>{translate('ui.train.gymWorkout.suggestedSwapTitle')}</Heading>
      <Text style={styles.text}>{notice()}</Text>
      <Button
        label={translate('ui.train.gymWorkout.applyChange')}
        onPress={() => setSwap(workoutId, { id: suggestion.workoutExerciseId, exercise: from }, to)}
      />
      <View style={styles.others}>
        <Button
          variant="text"
          label={translate('ui.train.gymWorkout.chooseAnotherSwap')}
          onPress={onChooseAnother}
        />
        <Button
          variant="text"
          label={translate('ui.train.gymWorkout.why')}
          onPress={() => setWhyVisible(true)}
        />
      </View>
      <ReasoningSheet
        visible={whyVisible}
        onClose={() => setWhyVisible(false)}
        title={translate('ui.train.gymWorkout.whyTitle')}
        heading={translate('ui.train.gymWorkout.whyHeading')}
        rationale={translate('ui.train.gymWorkout.whyRationale', {
          reason,
          name: to.name,
          muscle: exerciseWord(to.muscleGroup),
        })}
        rows={[
          {
            label: translate('ui.train.gymWorkout.rowUnavailable'),
            value: exerciseWord(unavailableEquipmentName),
          },
          ...(updatedAt === null
            ? []
            : [{ label: translate('ui.train.gymWorkout.rowMarkedOn'), value: fmtGymDate(updatedAt) }]),
          { label: translate('ui.train.gymWorkout.rowSwapTo'), value: to.name },
        ]}
        caveat={translate('ui.train.gymWorkout.caveat')}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: {
      gap: spacing.sm,
      padding: spacing.md,
      borderWidth: 1,
      borderColor: colors.warning,
      borderRadius: radius.card,
      backgroundColor: colors.warningSoft,
    },
    title: { color: colors.warningText },
    text: { ...typography.bodySmall, color: colors.textPrimary },
    others: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  }),
);
