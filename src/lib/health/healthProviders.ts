/** Where health data may come from. The names are brands, the same in every language. */
export const PROVIDER_LABEL = {
  apple_health: 'Apple Health',
  health_connect: 'Health Connect',
  garmin: 'Garmin',
  fitbit: 'Fitbit',
  whoop: 'Whoop',
  oura: 'Oura',
} as const;

export type HealthProvider = keyof typeof PROVIDER_LABEL;

/** The one device that phones add by themselves, and fill with what they read. All others are filled by hand. */
export const PHONES_DEVICE = { provider: 'health_connect', name: PROVIDER_LABEL.health_connect } as const;

export const isFilledByPhones = ({ provider, name }: { provider: string; name: string }) =>
  provider === PHONES_DEVICE.provider && name === PHONES_DEVICE.name;
