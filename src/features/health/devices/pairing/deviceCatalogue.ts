import type { DeviceKind, DevicePermission } from '../../../../api/health/devices';
import type { TextKey, translate as Translate } from '../../../../i18n/translate';
import { createSearchMatcher } from '../../../../lib/createSearchMatcher';
import type { HealthProvider } from '../../../../lib/health/healthProviders';
import type { IconName } from '../../../../ui/Icon';

/** The names are the makers' own, the same in every language. */
export type CatalogDevice = { name: string; brand: string | null; provider: HealthProvider };

export type DeviceCategory = {
  key: string;
  chip: TextKey;
  title: TextKey;
  /** What its devices are kept as. */
  kind: DeviceKind;
  devices: CatalogDevice[];
};

const throughHealthConnect = (name: string, brand: string | null): CatalogDevice => ({
  name,
  brand,
  provider: 'health_connect',
});

export const DEVICE_CATEGORIES: DeviceCategory[] = [
  {
    key: 'smartwatch',
    chip: 'ui.content.recover.smartwatches',
    title: 'ui.content.recover.smartwatches',
    kind: 'watch',
    devices: [
      { name: 'Apple Watch', brand: 'Apple', provider: 'apple_health' },
      throughHealthConnect('Samsung Galaxy Watch', 'Samsung'),
      throughHealthConnect('Redmi Watch 3 Active', 'Xiaomi'),
      throughHealthConnect('Garmin Venu', 'Garmin'),
      throughHealthConnect('Amazfit', 'Amazfit'),
      throughHealthConnect('Fastrack smartwatch', 'Fastrack'),
      throughHealthConnect('Titan smartwatch', 'Titan'),
      throughHealthConnect('Fire-Boltt', 'Fire-Boltt'),
    ],
  },
  {
    key: 'band',
    chip: 'ui.content.recover.bandsChip',
    title: 'ui.content.recover.fitnessBandsTitle',
    kind: 'band',
    devices: [
      throughHealthConnect('Mi Band 8', 'Xiaomi'),
      throughHealthConnect('Noise ColorFit', 'Noise'),
      throughHealthConnect('boAt Wave', 'boAt'),
    ],
  },
  {
    key: 'tracker',
    chip: 'ui.content.recover.trackersChip',
    title: 'ui.content.recover.activityTrackersTitle',
    kind: 'band',
    devices: [throughHealthConnect('Fitbit Charge 6', 'Fitbit'), throughHealthConnect('WHOOP 4.0', 'WHOOP')],
  },
  {
    key: 'scale',
    chip: 'ui.content.recover.scalesChip',
    title: 'ui.content.recover.smartScalesTitle',
    kind: 'scale',
    devices: [throughHealthConnect('Smart Scale', null)],
  },
  {
    key: 'other',
    chip: 'ui.content.recover.otherChip',
    title: 'ui.content.recover.otherDevicesTitle',
    kind: 'ring',
    devices: [throughHealthConnect('Oura Ring', 'Oura')],
  },
];

/** The app that writes a brand's data to Health Connect. */
export const HEALTH_CONNECT_SOURCE_APP: Partial<Record<string, string>> = {
  Samsung: 'Samsung Health',
  Xiaomi: 'Mi Fitness',
  Garmin: 'Garmin Connect',
  Fitbit: 'Fitbit or Google Health',
  WHOOP: 'WHOOP',
  Oura: 'Oura',
  Amazfit: 'Zepp',
  Fastrack: 'Fastrack Smart World',
  Titan: 'Titan Smart World',
};

/** Nobody could confirm that these brands' apps write there. */
export const HEALTH_CONNECT_NOT_CONFIRMED = ['Noise', 'boAt', 'Fire-Boltt'];

/** What a device may supply. */
export const PERMISSION_ROWS: { key: DevicePermission; label: TextKey; icon: IconName }[] = [
  { key: 'steps', label: 'ui.content.recover.permStepsDistance', icon: 'footprints' },
  { key: 'heart_rate', label: 'ui.content.recover.permHeartRate', icon: 'heart' },
  { key: 'sleep', label: 'ui.content.recover.permSleep', icon: 'moon' },
  { key: 'spo2', label: 'ui.content.recover.permBloodOxygen', icon: 'droplet' },
  { key: 'stress', label: 'ui.content.recover.permStress', icon: 'activity' },
  { key: 'workouts', label: 'ui.content.recover.permWorkoutAutoDetect', icon: 'dumbbell' },
];

export const brandOf = ({ brand }: CatalogDevice, translate: typeof Translate) =>
  brand ?? translate('ui.content.recover.anyScaleBrand');

/** The categories that are left, each with the devices that match. */
export const visibleCatalogue = (categoryKey: string | null, search: string, translate: typeof Translate) => {
  const found = createSearchMatcher(search);
  const matches = (device: CatalogDevice) => found(device.name, brandOf(device, translate));
  return DEVICE_CATEGORIES.filter(({ key }) => !categoryKey || key === categoryKey)
    .map((category) => ({ ...category, devices: category.devices.filter(matches) }))
    .filter(({ devices }) => devices.length > 0);
};
