import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { ExercisePicture } from '../../../ui/marks/ExercisePicture';
import { ListName } from '../../../ui/text/ListName';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';
import { DifficultyBadge } from './DifficultyBadge';

/** Drawn once, however often a search changes what stands around it. */
export const ExerciseRow = memo(function ExerciseRow({ exercise }: { exercise: Exercise }) {
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  useTranslate(); // its words follow the language
  const { colors } = useTheme();
  const styles = useStyles();
  const { id, name, muscleGroup, equipment, difficulty, mediaUrl } = exercise;
  return (
    <PressSurface
      aria-label={[name, ...[muscleGroup, equipment, difficulty].map(exerciseWord)].join(', ')}
      onPress={() => navigate('ExerciseDetail', { exerciseId: id })}
      radius={radius.card}
      ringOffset={-2}
      pressedOpacity={0.8}
      style={styles.card}
      contentStyle={styles.row}
    >
      <ExercisePicture url={mediaUrl} size={56} iconSize={24} />
      <View style={styles.lines}>
        <ListName style={styles.name}>{name}</ListName>
        <View style={styles.details}>
          <Text style={styles.detail}>{`${exerciseWord(muscleGroup)} · ${exerciseWord(equipment)}`}</Text>
          <DifficultyBadge difficulty={difficulty} />
        </View>
      </View>
      <Icon name="chevron-right" size={20} color={colors.textMuted} />
    </PressSurface>
  );
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { backgroundColor: colors.surface },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
    lines: { flex: 1, gap: 4 },
    name: { ...typography.h3, color: colors.textPrimary },
    details: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: 6,
      rowGap: 2,
    },
    detail: { ...typography.meta, color: colors.textSecondary },
  }),
);
