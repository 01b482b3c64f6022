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
