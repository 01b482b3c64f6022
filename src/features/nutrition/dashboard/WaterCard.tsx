import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../api/cache/shouldShowError';
import { todayWaterLogsQuery } from '../../../api/nutrition/waterLogs';
import { useTranslate } from '../../../i18n/useTranslate';
import { ML_PER_GLASS, WATER_GOAL_GLASSES, waterTotalText } from '../../../lib/nutrition/water';
import { IconButton } from '../../../ui/buttons/IconButton';
import { Card } from '../../../ui/cards/Card';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { spokenLabelProps } from '../../../ui/text/spokenLabelProps';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { useAddGlass } from '../useAddGlass';
import { IconTile } from './IconTile';

/** Today's water against the goal, and a glass more with one tap. */
export function WaterCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { waterUnit } = useMeasureUnits();
  const water = useQuery(todayWaterLogsQuery());
  const { data: logs, refetch } = water;
  const { mutate: addGlass, isPending, isError: isGlassMissed } = useAddGlass();
  // After a glass that didn't get through, the amount stands as it was, even if it can't be asked for again.
  if (shouldShowError(water) && !(logs && isGlassMissed)) {
    return <ErrorState message={translate('ui.fuel.fuel.waterLoadError')} onRetry={() => void refetch()} />;
  }
  if (!logs) return <SkeletonCard lines={1} />;

  const today = waterTotalText(
    logs.reduce((sum, { glasses }) => sum + glasses, 0),
    waterUnit,
  );
  const goal = waterTotalText(WATER_GOAL_GLASSES, waterUnit);
  return (
    <Card style={styles.card}>
      <IconTile icon="droplet" color={colors.cyan} background={`${colors.cyan}26`} />
      <View style={styles.texts}>
        <Text style={styles.title}>{translate('ui.fuel.fuel.waterIntake')}</Text>
        <Text style={styles.goal}>{translate('ui.fuel.fuel.waterGoal', { goal })}</Text>
      </View>
      <Text
        aria-live="polite"
        {...spokenLabelProps(translate('ui.fuel.fuel.waterA11y', { today, goal }), today)}
        style={styles.amount}
      >
        {today}
      </Text>
      <IconButton
        icon="plus"
        size={32}
        accessibilityLabel={translate('ui.fuel.fuel.addGlassA11y', { ml: ML_PER_GLASS })}
        busy={isPending}
        onPress={() => {
          if (!isPending) addGlass();
        }}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // As far in as on the cards of the meals, which have a border.
    card: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 13 },
    texts: { flex: 1, minWidth: 0 },
    title: { ...typography.h3, lineHeight: 22, color: colors.textPrimary },
    goal: { ...typography.meta, color: colors.textSecondary },
    amount: { fontFamily: fonts.bodyBold, fontSize: 16, lineHeight: 24, color: colors.textPrimary },
  }),
);
