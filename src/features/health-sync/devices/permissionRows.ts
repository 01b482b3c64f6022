import type { DevicePermission } from '../../../api/devices';
import type { TextKey } from '../../../i18n/translate';
import type { IconName } from '../../../ui/Icon';

/** What a device may supply. */
export const PERMISSION_ROWS: { key: DevicePermission; label: TextKey; icon: IconName }[] = [
  { key: 'steps', label: 'ui.content.recover.permStepsDistance', icon: 'footprints' },
  { key: 'heart_rate', label: 'ui.content.recover.permHeartRate', icon: 'heart' },
  { key: 'sleep', label: 'ui.content.recover.permSleep', icon: 'moon' },
  { key: 'spo2', label: 'ui.content.recover.permBloodOxygen', icon: 'droplet' },
  { key: 'stress', label: 'ui.content.recover.permStress', icon: 'activity' },
  { key: 'workouts', label: 'ui.content.recover.permWorkoutAutoDetect', icon: 'dumbbell' },
];
