import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCurrentPlanCoach } from '../../../api/coaching/useCurrentPlanCoach';
import { extractErrorMessage } from '../../../api/http/errors';
import {
  type TrainingEquipment,
  useWorkoutSettings,
  type WorkoutSettings,
} from '../../../api/training/workoutSettings';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import type { Weekday } from '../../../lib/dates/weekdays';
import { toggled } from '../../../lib/toggled';
import { DEFAULT_REST_SECONDS } from '../../../lib/training/defaultRest';
import { TRAINING_RANGES } from '../../../lib/training/trainingRanges';
import { openInTab } from '../../../navigation/openInTab';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card, useCardStyles } from '../../../ui/cards/Card';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Chip } from '../../../ui/fields/Chip';
import { Icon } from '../../../ui/Icon';
import { ValueSlider } from '../../../ui/pickers/ValueSlider';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { ToggleRow } from '../../../ui/settings/plain/ToggleRow';
import { UnitToggle } from '../../../ui/settings/plain/UnitToggle';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { DayButtons } from './DayButtons';
import { useSettingChange } from './useSettingChange';

type Props = NativeStackScreenProps<TrainRoutes, 'WorkoutSettings'>;

const SWITCHES = [
  {
    field: 'autoStartRest',
    title: 'ui.train.workoutSettings.autoStartRestLabel',
    help: 'ui.train.workoutSettings.autoStartRestHelp',
  },
  {
    field: 'audioCoaching',
    title: 'ui.train.workoutSettings.audioCoachingLabel',
    help: 'ui.train.workoutSettings.audioCoachingHelp',
  },
  {
    field: 'autoDeloadWeek',
    title: 'ui.train.workoutSettings.autoDeloadLabel',
    help: 'ui.train.workoutSettings.autoDeloadHelp',
  },
] as const;

const EQUIPMENT: Record<TrainingEquipment, TextKey> = {
  barbell: 'ui.train.workoutSettings.equipBarbell',
  dumbbells: 'ui.train.workoutSettings.equipDumbbells',
  cables: 'ui.train.workoutSettings.equipCables',
  machines: 'ui.train.workoutSettings.equipMachines',
  bands: 'ui.train.workoutSettings.equipBands',
  kettlebells: 'ui.train.workoutSettings.equipKettlebells',
  bodyweight: 'ui.train.workoutSettings.equipBodyweight',
};

export function WorkoutSettingsScreen({ navigation }: Props) {
  const translate = useTranslate();
  const { data: settings, isError, refetch } = useWorkoutSettings();
  return (
    <ScreenContainer
      title={translate('ui.train.workoutSettings.title')}
      subtitle={translate('ui.train.workoutSettings.subtitle')}
      onBack={() => navigation.goBack()}
    >
      {settings ? (
        <SettingCards
          settings={settings}
          onOpenDevices={() => navigation.dispatch(openInTab('Recover', 'ConnectedDevices'))}
        />
      ) : isError ? (
        <ErrorState onRetry={refetch} />
      ) : (
        [1, 2, 3].map((card) => <SkeletonCard key={card} />)
      )}
    </ScreenContainer>
  );
}

function SettingCards({ settings, onOpenDevices }: { settings: WorkoutSettings; onOpenDevices: () => void }) {
  const { colors } = useTheme();
  const cardStyles = useCardStyles();
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const change = useSettingChange((failure) =>
    toast.show(extractErrorMessage(failure, translate('ui.train.workoutSettings.saveError')), 'error'),
  );
  const {
    preferredDurationMinutes,
    restTimerSeconds = DEFAULT_REST_SECONDS,
    weightUnit,
    equipment,
    trainingDays,
  } = settings;
  const { managed: isCoached } = useCurrentPlanCoach();
  const [draggedMinutes, setDraggedMinutes] = useState<number | null>(null);

  const commitMinutes = (minutes: number) => {
    setDraggedMinutes(null);
    if (minutes !== preferredDurationMinutes) change({ preferredDurationMinutes: minutes });
  };
  return (
    <>
      <SettingCard
        title={translate('ui.train.workoutSettings.durationHeading')}
        value={translate('ui.train.workoutSettings.durationValue', {
          minutes: draggedMinutes ?? preferredDurationMinutes,
        })}
      >
        <ValueSlider
          value={preferredDurationMinutes}
          {...TRAINING_RANGES.workoutMinutes}
          accessibilityLabel={translate('ui.train.workoutSettings.durationA11y')}
          onChange={setDraggedMinutes}
          onCommit={commitMinutes}
        />
      </SettingCard>
      <Card style={styles.switches}>
        {SWITCHES.map(({ field, title, help }) => (
          <ToggleRow
            key={field}
            title={translate(title)}
            subtitle={translate(help)}
            value={settings[field] ?? false}
            onValueChange={(value) => change({ [field]: value })}
          />
        ))}
      </Card>
      <SettingCard
        title={translate('ui.train.workoutSettings.restHeading')}
        value={translate('ui.train.workoutSettings.restValue', { seconds: restTimerSeconds })}
      >
        <ValueSlider
          value={restTimerSeconds}
          {...TRAINING_RANGES.restSeconds}
          accessibilityLabel={translate('ui.train.workoutSettings.restA11y')}
          onCommit={(seconds) => {
            if (seconds !== restTimerSeconds) change({ restTimerSeconds: seconds });
          }}
        />
      </SettingCard>
      <SettingCard title={translate('ui.train.workoutSettings.unitsHeading')}>
        <View style={styles.units}>
          <UnitToggle
            label={translate('ui.train.workoutSettings.unitsHeading')}
            options={[
              { value: 'kg', label: 'kg', spoken: translate('ui.train.workoutSettings.kilograms') },
              { value: 'lb', label: 'lb', spoken: translate('ui.train.workoutSettings.pounds') },
            ]}
            value={weightUnit}
            onChange={(unit) => {
              if (unit !== weightUnit) change({ weightUnit: unit });
            }}
          />
        </View>
      </SettingCard>
      <SettingCard title={translate('ui.train.workoutSettings.equipmentHeading')}>
        <View style={styles.chips}>
          {(Object.keys(EQUIPMENT) as TrainingEquipment[]).map((item) => (
            <Chip
              key={item}
              label={translate(EQUIPMENT[item])}
              selected={equipment.includes(item)}
              onPress={() => change({ equipment: toggled(equipment, item) })}
            />
          ))}
        </View>
      </SettingCard>
      <SettingCard title={translate('ui.train.workoutSettings.daysHeading')}>
        <DayButtons
          days={trainingDays}
          onToggle={(day: Weekday) => change({ trainingDays: toggled(trainingDays, day) })}
        />
        <Text style={styles.note}>
          {trainingDays.length === 0
            ? translate('ui.train.workoutSettings.daysEmpty')
            : translate('ui.train.workoutSettings.daysCount', { count: trainingDays.length })}
        </Text>
        <Text style={styles.note}>
          {isCoached
            ? translate('ui.train.stopProgram.coachManages')
            : translate('ui.train.workoutSettings.daysFrom')}
        </Text>
      </SettingCard>
      <PressSurface
        aria-label={translate('ui.train.workoutSettings.wearableA11y')}
        onPress={onOpenDevices}
        radius={radius.card}
        pressedOpacity={0.85}
        style={[cardStyles.filled, styles.wearable]}
        contentStyle={styles.wearableContent}
      >
        <View style={styles.texts}>
          <Text style={styles.heading}>{translate('ui.train.workoutSettings.wearableHeading')}</Text>
          <Text style={styles.note}>{translate('ui.train.workoutSettings.notConnected')}</Text>
        </View>
        <Icon name="chevron-right" size={18} color={colors.textSecondary} />
      </PressSurface>
      <Text style={styles.note}>{translate('ui.train.workoutSettings.footer')}</Text>
    </>
  );
}

type SettingCardProps = { title: string; value?: string; children: React.ReactNode };

function SettingCard({ title, value, children }: SettingCardProps) {
  const styles = useStyles();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Heading>{title}</Heading>
        {value && <Text style={styles.value}>{value}</Text>}
      </View>
      {children}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    top: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.sm },
    heading: { ...typography.h3, color: colors.textPrimary },
    value: { ...typography.h3, color: colors.accentText },
    switches: { paddingHorizontal: 0, paddingVertical: spacing.xs },
    units: { flexDirection: 'row' },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    wearable: { padding: 0 },
    wearableContent: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: spacing.md },
    texts: { flex: 1 },
    note: { ...typography.meta, color: colors.textSecondary },
  }),
);
