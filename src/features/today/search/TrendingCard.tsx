import { useNavigation } from '@react-navigation/native';
import { Image, StyleSheet, View } from 'react-native';
import type { TrendingWorkout } from '../../../api/training/workouts';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import { openInTab } from '../../../navigation/openInTab';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { SectionHeader } from '../../../ui/screen/SectionHeader';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, typography } from '../../../ui/theme/theme';

type TrendingCardProps = {
  basis: TrendingWorkout['basis'];
  workout: NonNullable<TrendingWorkout['workout']>;
};

export function TrendingCard({ basis, workout }: TrendingCardProps) {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { id, name, imageUrl, intensity, durationMinutes, programName } = workout;
  const isPopular = basis === 'most_started_30d';
  return (
    <View style={styles.section}>
      <SectionHeader title={translate('ui.today.search.trendingWorkouts')} />
      <PressSurface
        once
        aria-label={translate(
          isPopular ? 'ui.today.search.popularWorkoutA11y' : 'ui.today.search.featuredWorkoutA11y',
          { name },
        )}
        onPress={() => dispatch(openInTab('Train', 'WorkoutDetail', { workoutId: id }))}
        radius={radius.card}
        pressedOpacity={0.85}
        style={styles.card}
        contentStyle={styles.content}
      >
        {imageUrl && <Image source={{ uri: imageUrl }} accessible={false} style={styles.picture} />}
        <Text style={styles.eyebrow}>
          {translate(isPopular ? 'ui.today.search.popularWorkout' : 'ui.today.search.featuredWorkout')}
        </Text>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.meta}>
          {translate('ui.today.search.trendingMeta', {
            intensity: exerciseWord(intensity),
            minutes: durationMinutes,
            program: programName,
          })}
        </Text>
      </PressSurface>
    </View>
  );
}

// The same in every theme: the words stand on a darkened picture.
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  card: { minHeight: 150, backgroundColor: '#000000' },
  content: { justifyContent: 'flex-end', gap: spacing.xs, padding: spacing.md, overflow: 'hidden' },
  picture: { position: 'absolute', inset: 0, opacity: 0.4 },
  eyebrow: { ...typography.caption, color: '#FFFFFF' },
  name: { ...typography.h2, color: '#FFFFFF' },
  meta: { ...typography.bodySmall, color: '#FFFFFF' },
});
