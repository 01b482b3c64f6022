import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { todayWaterLogsQuery } from '../../../api/nutrition/waterLogs';
import { useTranslate } from '../../../i18n/useTranslate';
import { ML_PER_GLASS, WATER_GOAL_GLASSES, waterTotalText } from '../../../lib/nutrition/water';
import { Button } from '../../../ui/buttons/Button';
import { Icon } from '../../../ui/Icon';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { Text } from '../../../ui/text/Text';
import { useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useAddGlass } from '../../nutrition/useAddGlass';
import { useReminderRowStyles } from './reminderRow';

/** Today's water against the goal, and a glass more with one tap. */
export function WaterRow() {
  const { colors } = useTheme();
  const rowStyles = useReminderRowStyles();
  const translate = useTranslate();
  const { waterUnit, waterText } = useMeasureUnits();
  const water = useQuery(todayWaterLogsQuery());
  const { mutate: addGlass, isPending, isError: isGlassMissed } = useAddGlass();
  const { data: logs, refetch } = water;
  // After a glass that didn't get through, the amount stands as it was, even if it can't be asked for again.
  if (shouldShowError(water) && !(logs && isGlassMissed)) {
    return (
      <ErrorState message={translate('ui.today.today.hydrationLoadError')} onRetry={() => void refetch()} />
    );
  }
  if (!logs) return <SkeletonCard lines={1} />;

  const glasses = logs.reduce((sum, log) => sum + log.glasses, 0);
  const amount = waterTotalText(glasses, waterUnit);
  const isReached = glasses >= WATER_GOAL_GLASSES;
  const glass = waterText(ML_PER_GLASS);
  return (
    <View style={rowStyles.row}>
      <Icon name="droplet" color={colors.cyan} />
      <View style={rowStyles.lines}>
        <Text style={rowStyles.name}>{translate('ui.today.today.water')}</Text>
        <Text aria-live="polite" style={[rowStyles.text, isReached && { color: colors.successText }]}>
          {isReached
            ? translate('ui.today.today.waterGoalReached', { amount })
            : translate('ui.today.today.waterProgress', {
                amount,
                goal: waterTotalText(WATER_GOAL_GLASSES, waterUnit),
              })}
        </Text>
      </View>
      <Button
        size="compact"
        variant="secondary"
        label={`+${glass}`}
        accessibilityLabel={translate('ui.today.today.addWaterA11y', { amount: glass })}
        loading={isPending}
        onPress={() => addGlass()}
      />
    </View>
  );
}
