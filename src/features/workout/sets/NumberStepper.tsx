import { StyleSheet, View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { useRepeatWhileHeld } from '../../../ui/buttons/useRepeatWhileHeld';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed } from '../../../ui/theme/theme';
import { NumberBox, type NumberBoxProps } from './NumberBox';

type NumberStepperProps = NumberBoxProps & {
  step: number;
  lessLabel: string;
  moreLabel: string;
  onStep: (step: number) => void;
};

/** A number between two large buttons, for hands that have just put down a weight. */
export function NumberStepper({ step, lessLabel, moreLabel, onStep, ...box }: NumberStepperProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <StepButton label={`−${step}`} spoken={lessLabel} onStep={() => onStep(-step)} />
      <NumberBox {...box} height={HEIGHT} style={styles.box} />
      <StepButton label={`+${step}`} spoken={moreLabel} onStep={() => onStep(step)} />
    </View>
  );
}

function StepButton({ label, spoken, onStep }: { label: string; spoken: string; onStep: () => void }) {
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={spoken}
      {...useRepeatWhileHeld(onStep)}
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

const HEIGHT = 64;

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    button: { width: 72, height: HEIGHT, backgroundColor: colors.secondaryContainer },
    buttonContent: { alignItems: 'center', justifyContent: 'center' },
    buttonLabel: { fontFamily: fonts.bodyBold, fontSize: 20, color: colors.onSecondaryContainer },
    box: { flex: 1, minWidth: 0 },
  }),
);
