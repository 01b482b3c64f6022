import { Animated, Image, StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, touch } from '../../../../ui/theme/theme';
import { exerciseFrames } from './exerciseFrames';
import { useFramePair } from './useFramePair';

type ExerciseMotionProps = { mediaUrl: string; exerciseName: string; height?: number };

/** Shows how an exercise is done: from its start to its end and back, or as the one photo that there is. */
export function ExerciseMotion({ mediaUrl, exerciseName: name, height = 220 }: ExerciseMotionProps) {
  const translate = useTranslate();
  const frames = exerciseFrames(mediaUrl);
  const { ready, playing, showingEnd, endOpacity, togglePlaying, toggleEnd } = useFramePair(frames?.end);

  if (!frames || !ready) {
    return (
      <View style={[styles.box, { height }]}>
        <Image
          source={{ uri: frames?.start ?? mediaUrl }}
          resizeMode="contain"
          accessible
          accessibilityLabel={translate('ui.components.exerciseMotion.photoA11y', { name })}
          style={styles.filling}
        />
      </View>
    );
  }
  return (
    <View style={[styles.box, { height }]}>
      <View
        accessible
        role="img"
        aria-label={translate('ui.components.exerciseMotion.framesA11y', { name })}
        style={styles.filling}
      >
        <Image
          source={{ uri: frames.start }}
          resizeMode="contain"
          accessible={false}
          style={styles.filling}
        />
        <Animated.Image
          source={{ uri: frames.end }}
          resizeMode="contain"
          accessible={false}
          style={[styles.filling, { opacity: endOpacity }]}
        />
      </View>
      <View aria-hidden style={[styles.pill, styles.position]}>
        <Text style={styles.pillText}>
          {translate(
            showingEnd ? 'ui.components.exerciseMotion.endChip' : 'ui.components.exerciseMotion.startChip',
          )}
        </Text>
      </View>
      {!playing && (
        <PictureButton
          label={translate(
            showingEnd ? 'ui.components.exerciseMotion.showStart' : 'ui.components.exerciseMotion.showEnd',
          )}
          spokenLabel={translate(
            showingEnd
              ? 'ui.components.exerciseMotion.showStartA11y'
              : 'ui.components.exerciseMotion.showEndA11y',
          )}
          side="left"
          onPress={toggleEnd}
        />
      )}
      <PictureButton
        label={translate(
          playing ? 'ui.components.exerciseMotion.pause' : 'ui.components.exerciseMotion.play',
        )}
        spokenLabel={translate(
          playing ? 'ui.components.exerciseMotion.pauseA11y' : 'ui.components.exerciseMotion.playA11y',
        )}
        side="right"
        onPress={togglePlaying}
      />
    </View>
  );
}

type PictureButtonProps = { label: string; spokenLabel: string; side: 'left' | 'right'; onPress: () => void };

/** A small shape in the corner of a target that a finger can hit. */
function PictureButton({ label, spokenLabel, side, onPress }: PictureButtonProps) {
  return (
    <PressSurface
      aria-label={spokenLabel}
      onPress={onPress}
      radius={radius.md}
      ringOffset={-4}
      pressedOpacity={0.7}
      style={[styles.button, side === 'left' ? styles.left : styles.right]}
      contentStyle={styles.target}
    >
      <View style={styles.pill}>
        <Text style={styles.pillText}>{label}</Text>
      </View>
    </PressSurface>
  );
}

// The colours on the picture are the same in every scheme, as the picture is.
const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: radius.card, overflow: 'hidden', backgroundColor: '#dcebe6' },
  filling: { position: 'absolute', inset: 0, width: '100%', height: '100%' },
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.7)',
  },
  pillText: { fontFamily: fonts.bodySemi, fontSize: 12, lineHeight: 16, color: '#ffffff' },
  position: { position: 'absolute', left: spacing.sm, top: spacing.sm, pointerEvents: 'none' },
  button: { position: 'absolute', bottom: 0 },
  left: { left: 0 },
  right: { right: 0 },
  target: {
    minWidth: touch.min,
    minHeight: touch.min,
    alignItems: 'center',
    justifyContent: 'flex-end',
    padding: spacing.sm,
  },
});
