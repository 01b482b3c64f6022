import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../../i18n/useTranslate';
import { Text } from '../../../../../ui/text/Text';
import { useTextScale } from '../../../../../ui/theme/textScale';
import { fonts, themed, typography } from '../../../../../ui/theme/theme';
import { CountedText } from '../Counted';
import { useProgress } from '../createProgress';
import { BreathingCircle } from './BreathingCircle';
import { type Breathing, phaseText } from './useBreathing';

const SMALL = 0.8;
const LARGE = 1;

const disc = (diameter: number) =>
  ({ position: 'absolute', width: diameter, height: diameter, borderRadius: diameter / 2 }) as const;

/** The circle grows with every breath in and shrinks with every breath out. Its words stay inside it at any size. */
export function BreathingFigure({ breathing }: { breathing: Breathing }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { pattern, progress, paused } = breathing;
  const textScale = useTextScale();
  const index = useProgress(progress, ({ idx }) => idx);
  const label = pattern.phases[index]?.label ?? 'Hold';
  const target = { Inhale: LARGE, Exhale: SMALL, Hold: undefined }[label];
  return (
    <View style={[styles.room, { height: 224 * textScale }]}>
      <View style={[styles.outer, disc(200 * textScale)]} />
      <BreathingCircle
        from={SMALL}
        to={paused ? undefined : target}
        // Read as the movement begins: a resumed one takes only what is left of its phase.
        seconds={() => Math.max(1, progress.now().left)}
        style={[styles.inner, disc(172 * textScale)]}
      />
      <View style={{ maxWidth: 100 * textScale }}>
        <Text aria-live="polite" style={styles.phase}>
          {paused ? translate('ui.recover.guidedBreathing.paused') : phaseText(label)}
        </Text>
        <CountedText progress={progress} text={({ left }) => String(left)} style={styles.left} />
        <CountedText
          progress={progress}
          text={({ left }) => translate('ui.recover.guidedBreathing.secondsRemaining', { count: left })}
          style={styles.unit}
        />
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    room: { alignItems: 'center', justifyContent: 'center' },
    outer: { backgroundColor: colors.accent },
    inner: { backgroundColor: colors.infoSurface },
    phase: { ...typography.h3, color: colors.textPrimary, textAlign: 'center' },
    left: {
      fontFamily: fonts.mono,
      fontSize: 44,
      lineHeight: 46,
      textAlign: 'center',
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    unit: { ...typography.meta, lineHeight: 16, color: colors.textSecondary, textAlign: 'center' },
  }),
);
