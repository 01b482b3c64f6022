import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { deviceWorkoutsQuery } from '../../../../api/health/deviceSync';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { Card } from '../../../../ui/cards/Card';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { WorkoutRow } from './WorkoutRow';

export function WatchWorkoutsScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <RecoverShell
      title={translate('ui.recover.watchWorkouts.title')}
      subtitle={translate('ui.recover.watchWorkouts.subtitle')}
      onBack={navigation.goBack}
    >
      <QueryView query={deviceWorkoutsQuery()} waiting={<SkeletonCard lines={4} />}>
        {(workouts) =>
          workouts.length ? (
            <Card style={styles.card}>
              {workouts.map((workout) => (
                <WorkoutRow key={workout.id} workout={workout} />
              ))}
            </Card>
          ) : (
            <EmptyState
              title={translate('ui.recover.watchWorkouts.emptyTitle')}
              subtitle={translate('ui.recover.watchWorkouts.emptyBody')}
              actionLabel={translate('ui.recover.watchWorkouts.connect')}
              onAction={() => navigation.navigate('ConnectedDevices')}
            />
          )
        }
      </QueryView>
      <Text style={styles.note}>{translate('ui.recover.watchWorkouts.note')}</Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
