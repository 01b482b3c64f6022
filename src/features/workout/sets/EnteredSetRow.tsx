import type { Ref } from 'react';
import { StyleSheet, type View } from 'react-native';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { FittedText } from '../../../ui/text/FittedText';
import { fonts, radius, themed, useTheme } from '../../../ui/theme/theme';
import { SetRowFrame } from './SetRowFrame';
import { DASH } from './setTable';

type EnteredSetRowProps = {
  label: string;
  labelColor?: string;
  previous: string;
  weight: string;
  reps: string;
  spokenWeight: string;
  spokenReps: string;
  spokenLog: string;
  isWarmUp?: boolean;
  /** Whether there is anything that can be logged now. */
  canLog: boolean;
  onEdit: () => void;
  onLog: () => void;
  ref?: Ref<View>;
};

/** A set about to be logged: two numbers to change, and the button that everything here is about. */
export function EnteredSetRow({
  label,
  labelColor,
  previous,
  weight,
  reps,
  spokenWeight,
  spokenReps,
  spokenLog,
  isWarmUp = false,
  canLog,
  onEdit,
  onLog,
  ref,
}: EnteredSetRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <SetRowFrame
      ref={ref}
      label={label}
      labelColor={labelColor}
      previous={previous}
      weight={<NumberCell text={weight} spoken={spokenWeight} onPress={onEdit} />}
      amount={<NumberCell text={reps} spoken={spokenReps} onPress={onEdit} />}
      mark={
        <PressSurface
          once
          aria-label={spokenLog}
          disabled={!canLog}
          onPress={onLog}
          radius={radius.large}
          ringOffset={1}
          pressedOpacity={0.8}
          // Disabled, it would lose the keyboard's focus at every set.
          style={[styles.log, !canLog && styles.dimmed]}
          contentStyle={styles.centred}
        >
          <Icon name="check" size={32} strokeWidth={3} color={colors.onPrimary} />
        </PressSurface>
      }
      style={isWarmUp ? styles.warmUp : styles.working}
    />
  );
}

function NumberCell({ text, spoken, onPress }: { text: string; spoken: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <PressSurface
      aria-label={spoken}
      onPress={onPress}
      radius={radius.md}
      ringOffset={1}
      pressedOpacity={0.7}
      style={styles.cell}
      contentStyle={styles.cellContent}
    >
      <FittedText maxFontSizeMultiplier={1.2} style={styles.number}>
        {text || DASH}
      </FittedText>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    working: { paddingVertical: 6, backgroundColor: colors.accentSoft },
    warmUp: { paddingVertical: 6, backgroundColor: colors.warningSoft },
    cell: { height: 56, backgroundColor: colors.background },
    centred: { alignItems: 'center', justifyContent: 'center' },
    // Across the whole cell: a long number shrinks to the room that its text has.
    cellContent: { justifyContent: 'center', paddingHorizontal: 2 },
    number: {
      fontFamily: fonts.mono,
      fontSize: 26,
      lineHeight: 32,
      fontVariant: ['tabular-nums'],
      textAlign: 'center',
      color: colors.textPrimary,
    },
    log: { width: 56, height: 56, backgroundColor: colors.primary },
    dimmed: { opacity: 0.4 },
  }),
);
