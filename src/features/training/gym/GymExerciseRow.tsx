import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { CoachExerciseLines } from '../../coaching/coached-plan/CoachExerciseLines';
import { targetValue } from '../../workout/exerciseTargets';
import type { GymRow } from './gymRows';

const PHASES = {
  warmup: 'ui.train.gymWorkout.phaseWarmup',
  main: null,
  cooldown: 'ui.train.gymWorkout.phaseCooldown',
} as const;

export function GymExerciseRow({ row, weightUnit }: { row: GymRow; weightUnit: WeightUnit }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { name, phase, sets, reps, seconds, lastWeightKg, equipment, tag, coach } = row;
  const phaseKey = PHASES[phase];
  const details = [
    phaseKey && translate(phaseKey),
    `${sets} × ${targetValue({ targetSets: sets, targetReps: reps, targetSeconds: seconds }, translate)}`,
    lastWeightKg !== null && `${kgToDisplay(lastWeightKg, weightUnit)} ${weightUnit}`,
    exerciseWord(equipment),
  ];
  return (
    <View style={[styles.row, tag === 'swap suggested' && styles.flagged]}>
      <View style={styles.ends}>
        <Text style={styles.name}>{name}</Text>
        {tag && (
          <Text style={[styles.tag, tag === 'swapped' && styles.swapped]}>
            {translate(
              tag === 'swapped' ? 'ui.train.gymWorkout.swapped' : 'ui.train.gymWorkout.swapSuggested',
            )}
          </Text>
        )}
      </View>
      <Text style={styles.details}>{details.filter(Boolean).join(' · ')}</Text>
      <CoachExerciseLines info={coach} weightUnit={weightUnit} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { padding: spacing.md, borderRadius: radius.card, backgroundColor: colors.surface },
    flagged: { backgroundColor: colors.warningSoft },
    ends: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
    name: { ...typography.h3, flexShrink: 1, color: colors.textPrimary },
    tag: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 24, color: colors.warningText },
    swapped: { color: colors.successText },
    details: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
