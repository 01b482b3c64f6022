import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';
import { usePlanCoach } from './usePlanCoach';

/** Says who manages the plan and what they changed in it. Members without a coach don't see it. */
export function CoachPlanCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { managed, coachName: coach, changedWorkouts } = usePlanCoach();
  if (!managed) return null;
  return (
    <Card style={styles.card}>
      <CoachNotice
        text={
          coach
            ? translate('coachPlan.planManagedBy', { coach })
            : translate('coachPlan.planManagedByYourCoach')
        }
      />
      {changedWorkouts.length > 0 && (
        <View style={styles.changes}>
          <Text style={styles.heading}>
            {coach
              ? translate('coachPlan.changedDaysBy', { coach })
              : translate('coachPlan.changedDaysByYourCoach')}
          </Text>
          {changedWorkouts.map(({ id: workoutId, name }) => (
            <PressSurface
              key={workoutId}
              aria-label={translate('coachPlan.openChangedWorkoutA11y', { name })}
              onPress={() => navigate('WorkoutDetail', { workoutId })}
              radius={radius.sm}
              pressedOpacity={0.7}
              contentStyle={styles.row}
            >
              <Text numberOfLines={2} style={styles.name}>
                {name}
              </Text>
              <Icon name="chevron-right" size={18} color={colors.textMuted} />
            </PressSurface>
          ))}
        </View>
      )}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    changes: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.border },
    heading: { ...typography.meta, marginBottom: spacing.xs, color: colors.textSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: touch.min },
    name: { ...typography.bodySmall, flex: 1, fontFamily: fonts.bodyMedium, color: colors.textPrimary },
  }),
);
