import { StyleSheet, View } from 'react-native';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextInput, type TextInputProps } from '../../../ui/fields/TextInput';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';

type NumberStepperProps = {
  value: string;
  unit: string;
  label: string;
  keyboardType: TextInputProps['keyboardType'];
  step: number;
  lessLabel: string;
  moreLabel: string;
  onType: (text: string) => void;
  onStep: (step: number) => void;
};

/** A number between two large buttons, for hands that have just put down a weight. */
export function NumberStepper({
  value,
  unit,
  label,
  keyboardType,
  step,
  lessLabel,
  moreLabel,
  onType,
  onStep,
}: NumberStepperProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <StepButton label={`−${step}`} spoken={lessLabel} onPress={() => onStep(-step)} />
      <View style={styles.field}>
        <TextInput
          aria-label={label}
          value={value}
          onChangeText={onType}
          keyboardType={keyboardType}
          placeholder="—"
          selectTextOnFocus
          maxFontSizeMultiplier={1.2}
          style={styles.input}
        />
        <Text style={styles.unit}>{unit}</Text>
      </View>
      <StepButton label={`+${step}`} spoken={moreLabel} onPress={() => onStep(step)} />
    </View>
  );
}

function StepButton({ label, spoken, onPress }: { label: string; spoken: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <PressSurface
      role="button"
      aria-label={spoken}
      onPress={onPress}
      radius={radius.large}
      pressedOpacity={0.7}
      style={styles.button}
      contentStyle={styles.buttonContent}
    >
      <Text maxFontSizeMultiplier={1.2} style={styles.buttonLabel}>
        {label}
      </Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    button: { width: 72, height: 64, backgroundColor: colors.secondaryContainer },
    buttonContent: { alignItems: 'center', justifyContent: 'center' },
    buttonLabel: { fontFamily: fonts.bodyBold, fontSize: 20, color: colors.onSecondaryContainer },
    field: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'baseline',
      minWidth: 0,
      minHeight: 64,
      paddingHorizontal: 12,
      borderRadius: radius.large,
      borderWidth: 1,
      borderColor: colors.outline,
    },
    input: {
      flex: 1,
      minWidth: 0,
      height: 62,
      paddingVertical: 0,
      textAlign: 'center',
      fontFamily: fonts.mono,
      fontSize: 34,
      fontVariant: ['tabular-nums'],
      ...withoutOutline,
    },
    unit: { fontFamily: fonts.bodyMedium, fontSize: 15, color: colors.textSecondary },
  }),
);
