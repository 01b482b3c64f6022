import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { deviceWorkoutsQuery } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import { TextLink } from '../../../../ui/buttons/TextLink';
import { Card } from '../../../../ui/cards/Card';
import { CardHeader } from '../../../../ui/cards/CardHeader';
import { spacing } from '../../../../ui/theme/theme';
import { WorkoutRow } from './WorkoutRow';

const SHOWN = 3;

/** Leaves no gap where there is nothing to show. */
export function WatchWorkoutsCard({ onOpen }: { onOpen: () => void }) {
  const translate = useTranslate();
  const answer = useQuery(deviceWorkoutsQuery());
  const workouts = shouldShowError(answer) ? undefined : answer.data;
  if (!workouts?.length) return null;
  return (
    <Card style={styles.card}>
      <CardHeader
        title={translate('ui.recover.watchWorkouts.title')}
        end={<TextLink label={translate('ui.recover.watchWorkouts.seeAll')} onPress={onOpen} />}
      />
      {workouts.slice(0, SHOWN).map((workout) => (
        <WorkoutRow key={workout.id} workout={workout} />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.md } });
