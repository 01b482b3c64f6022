import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../../api/training/exercises';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { MediaVideo } from '../../../../ui/video/MediaVideo';
import { ExerciseMotion } from './ExerciseMotion';
import { creditLine, hasExerciseVideo, playerShape } from './exerciseVideo';
import { VideoCredit } from './VideoCredit';

/** The best there is to see of an exercise: its video, else its pictures, else a word that there are none. */
export function ExerciseDemonstration({ exercise }: { exercise: Exercise }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, mediaUrl } = exercise;

  if (hasExerciseVideo(exercise)) {
    const { video } = exercise;
    const credit = creditLine(video);
    return (
      <View style={styles.video}>
        <MediaVideo
          video={video}
          {...playerShape(video)}
          poster={video.posterUrl}
          loop
          hasSound={false}
          label={translate('ui.train.exerciseDetail.videoLabel', { name })}
        />
        {credit && <VideoCredit credit={credit} />}
      </View>
    );
  }
  if (mediaUrl) return <ExerciseMotion mediaUrl={mediaUrl} exerciseName={name} />;
  return (
    <View style={styles.none}>
      <Icon name="dumbbell" size={32} color={colors.accentText} />
      <Text style={styles.noneText}>{translate('ui.train.exerciseDetail.noPhoto')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    video: { gap: spacing.sm },
    none: {
      minHeight: 140,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      padding: spacing.md,
      borderRadius: radius.card,
      backgroundColor: colors.surface,
    },
    noneText: { ...typography.bodySmall, color: colors.textSecondary, textAlign: 'center' },
  }),
);
