import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../../api/training/exercises';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { MediaVideo } from '../../../../ui/video/MediaVideo';
import { formCues } from './formCues';

const BEAT_MS = 6000;

type GuidedCuesProps = {
  exercise: Pick<Exercise, 'id' | 'name' | 'instructions' | 'video'>;
  onTutorial: () => void;
};

/** How to do the exercise: its video, and a tip at a time. Nothing where there is neither. */
export function GuidedCues({ exercise, onTutorial }: GuidedCuesProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, instructions, video } = exercise;
  const cues = useMemo(() => formCues(instructions), [instructions]);
  if (!video && cues.length === 0) return null;
  return (
    <View style={styles.box}>
      {video && (
        <MediaVideo
          video={video}
          aspectRatio={video.aspect === '9:16' ? 9 / 16 : 16 / 9}
          fit="contain"
          poster={video.posterUrl}
          loop
          hasSound={false}
          label={translate('ui.components.guidedCues.demoLabel', { name })}
        />
      )}
      <View style={styles.row}>
        {/* Another exercise begins with its first cue. */}
        {cues.length > 0 ? <CuePill key={exercise.id} cues={cues} /> : <View style={styles.room} />}
        <PressSurface
          aria-label={translate('ui.components.guidedCues.tutorialA11y', { name })}
          onPress={onTutorial}
          radius={radius.md}
          pressedOpacity={0.7}
          contentStyle={styles.tutorial}
        >
          <View style={styles.circle}>
            <Icon name="video" size={18} color={colors.onSecondaryContainer} />
          </View>
          <Text style={styles.tutorialText}>{translate('ui.components.guidedCues.tutorial')}</Text>
        </PressSurface>
      </View>
    </View>
  );
}

function CuePill({ cues }: { cues: string[] }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [turn, setTurn] = useState(0);
  const total = cues.length;

  useEffect(() => {
    if (total < 2) return;
    const beat = setInterval(() => setTurn((current) => current + 1), BEAT_MS);
    return () => clearInterval(beat);
  }, [total]);

  const shown = turn % total;
  const index = shown + 1;
  const cue = cues[shown] ?? '';
  return (
    <PressSurface
      aria-label={translate('ui.components.guidedCues.cueA11y', {
        index,
        total,
        cue: cue.replace(/[.!?]$/, ''),
      })}
      onPress={() => setTurn((current) => current + 1)}
      radius={radius.md}
      pressedOpacity={0.8}
      style={styles.pill}
      contentStyle={styles.pillContent}
    >
      <Text style={styles.counter}>{translate('ui.components.guidedCues.cueCounter', { index, total })}</Text>
      {/* All lie in one place, which has room for the longest: the table below must not move with every beat. */}
      <View style={styles.cues}>
        {cues.map((text, place) => (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: a cue is known by its place
            key={place}
            aria-hidden={place !== shown}
            style={[styles.cue, place !== shown && styles.unseen]}
          >
            {text}
          </Text>
        ))}
      </View>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    box: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    room: { flex: 1 },
    pill: { flex: 1, backgroundColor: colors.surfaceHigh },
    // Two lines of cue, also where one would do: the table stands at the same height in most exercises.
    pillContent: { minHeight: 74, justifyContent: 'center', paddingHorizontal: 12, paddingVertical: 8 },
    counter: { fontFamily: fonts.bodySemi, fontSize: 12, letterSpacing: 0.6, color: colors.textSecondary },
    cues: { flexDirection: 'row' },
    // Takes the whole width, and none of it from the next one.
    cue: {
      ...typography.bodySmall,
      flexShrink: 0,
      width: '100%',
      marginRight: '-100%',
      color: colors.textPrimary,
    },
    unseen: { opacity: 0 },
    tutorial: {
      minWidth: 64,
      minHeight: touch.min,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      // A phone cuts off what reaches into the round corners.
      paddingHorizontal: spacing.sm,
    },
    circle: {
      width: 36,
      height: 36,
      borderRadius: 18,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.secondaryContainer,
    },
    tutorialText: { fontFamily: fonts.bodyMedium, fontSize: 12, color: colors.textSecondary },
  }),
);
