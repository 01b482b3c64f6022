import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Exercise, exerciseQuery } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { exerciseWord } from '../../../lib/training/exerciseWords';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { Pill } from '../../../ui/cards/Pill';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../ui/screen/WaitingState';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { AddToRoutineSheet } from './AddToRoutineSheet';
import { AlternativeCard } from './AlternativeCard';
import { DifficultyBadge } from './DifficultyBadge';
import { ExerciseDemonstration } from './demonstration/ExerciseDemonstration';
import { FormGuide } from './FormGuide';

type Props = NativeStackScreenProps<TrainRoutes, 'ExerciseDetail'>;

/** How one exercise is done, and the way to train it. */
export function ExerciseDetailScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const { data: exercise, isError, refetch } = useQuery(exerciseQuery(route.params.exerciseId));
  return (
    <ScreenContainer
      title={translate(exercise ? 'ui.train.exerciseDetail.detailTitle' : 'ui.train.exerciseDetail.title')}
      onBack={() => navigation.goBack()}
    >
      {exercise ? (
        <LoadedExercise exercise={exercise} navigation={navigation} />
      ) : (
        <WaitingState failed={isError} onRetry={refetch} />
      )}
    </ScreenContainer>
  );
}

function LoadedExercise({ exercise, navigation }: { exercise: Exercise } & Pick<Props, 'navigation'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isAdding, setIsAdding] = useState(false);
  const { id, name, muscleGroup, equipment, difficulty, instructions, alternatives } = exercise;
  const alternative = alternatives?.[0];
  // On top of this one, which the way back leads to.
  const openAlternative = () => {
    if (alternative) navigation.push('ExerciseDetail', { exerciseId: alternative.id });
  };

  return (
    <>
      <ExerciseDemonstration exercise={exercise} />
      <View style={styles.head}>
        <View style={styles.titles}>
          <Heading size="h2">{name}</Heading>
          <Text style={styles.line}>{`${exerciseWord(muscleGroup)} · ${exerciseWord(equipment)}`}</Text>
        </View>
        <DifficultyBadge difficulty={difficulty} warns />
      </View>
      <View style={styles.divider} />
      <Heading>{translate('ui.train.exerciseDetail.targetMuscles')}</Heading>
      <Pill
        tone="accent"
        label={translate('ui.train.exerciseDetail.primaryMuscle', {
          muscle: exerciseWord(muscleGroup),
        })}
      />
      <FormGuide steps={instructions ?? []} />
      {alternative && <AlternativeCard alternative={alternative} onOpen={openAlternative} />}
      <View style={styles.actions}>
        <Button label={translate('ui.train.exerciseDetail.addToWorkout')} onPress={() => setIsAdding(true)} />
        {alternative && (
          <Button
            variant="secondary"
            label={translate('ui.train.exerciseDetail.tryAlternative')}
            onPress={openAlternative}
          />
        )}
      </View>
      <AddToRoutineSheet
        exerciseId={id}
        visible={isAdding}
        onClose={() => setIsAdding(false)}
        onCreate={() => {
          setIsAdding(false);
          navigation.navigate('RoutineEditor');
        }}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
    titles: { flex: 1, gap: 2 },
    line: { ...typography.bodySmall, color: colors.textSecondary },
    divider: { height: 1, backgroundColor: colors.border },
    actions: { gap: spacing.sm },
  }),
);
