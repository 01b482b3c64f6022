import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ExerciseCoachMarks } from '../../../api/coaching/coachPlan';
import { useTranslate } from '../../../i18n/useTranslate';
import { kgToDisplay, type WeightUnit } from '../../../lib/measures/weight';
import { Text } from '../../../ui/text/Text';
import { fonts, themed } from '../../../ui/theme/theme';
import { CoachTag } from './CoachTag';

type Translator = ReturnType<typeof useTranslate>;

const targetLine = (weightKg: number, unit: WeightUnit, translate: Translator) =>
  translate('coachPlan.targetWeight', { weight: kgToDisplay(weightKg, unit), unit });

/** The same for whoever listens; empty without such marks. */
export const spokenCoachLines = (
  { targetWeightKg, note }: ExerciseCoachMarks,
  unit: WeightUnit = 'kg',
  translate: Translator,
): string =>
  [
    targetWeightKg && targetLine(targetWeightKg, unit, translate),
    note && translate('coachPlan.coachNote', { note }),
  ]
    .filter((line) => !!line)
    .join('. ');

type CoachExerciseLinesProps = {
  info: ExerciseCoachMarks;
  weightUnit?: WeightUnit;
  style?: StyleProp<ViewStyle>;
};

/** What the coach has to say about an exercise, to stand under its name; nothing without such marks. */
export function CoachExerciseLines({ info, weightUnit = 'kg', style }: CoachExerciseLinesProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { fromCoach, targetWeightKg, note } = info;
  if (!fromCoach && !targetWeightKg && !note) return null;
  return (
    <View style={[styles.lines, style]}>
      {(fromCoach || targetWeightKg) && (
        <View style={styles.row}>
          {fromCoach && <CoachTag />}
          {targetWeightKg && (
            <Text style={styles.target}>{targetLine(targetWeightKg, weightUnit, translate)}</Text>
          )}
        </View>
      )}
      {note && <Text style={styles.note}>{translate('coachPlan.coachNote', { note })}</Text>}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    lines: { gap: 3, marginTop: 4 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    target: { fontFamily: fonts.bodySemi, fontSize: 13, color: colors.accentText },
    note: { fontSize: 13, color: colors.textSecondary },
  }),
);
