import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { deviceWorkoutsQuery } from '../../../../api/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { Text } from '../../../../ui/Text';
import { spacing, themed, typography } from '../../../../ui/theme';
import { WorkoutRow } from './WorkoutRow';

const SHOWN = 3;

/** Leaves no gap where there is nothing to show. */
export function WatchWorkoutsCard({ onOpen }: { onOpen: () => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: workouts, isError } = useQuery(deviceWorkoutsQuery());
  if (isError || !workouts?.length) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} style={styles.title}>
          {translate('ui.recover.watchWorkouts.title')}
        </Text>
        <TextLink label={translate('ui.recover.watchWorkouts.seeAll')} onPress={onOpen} />
      </View>
      {workouts.slice(0, SHOWN).map((workout) => (
        <WorkoutRow key={workout.id} workout={workout} />
      ))}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { ...typography.h3, flex: 1, color: colors.textPrimary },
  }),
);
