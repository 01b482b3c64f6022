import type { HealthConnection } from '../../../../api/health/healthConnections';
import { type TextKey, translate } from '../../../../i18n/translate';
import type { HealthProvider } from '../../../../lib/health/healthProviders';

/** Health Connect itself has a card of its own. */
const OTHER_PROVIDERS: HealthProvider[] = ['apple_health', 'garmin', 'fitbit', 'whoop', 'oura'];

/** The live consents that the server still records for other sources; of several for one source, the last. */
export const otherConsents = (consents: readonly HealthConnection[]) => {
  const byProvider = new Map(consents.map((consent) => [consent.provider, consent]));
  return OTHER_PROVIDERS.flatMap((provider) => {
    const consent = byProvider.get(provider);
    return consent?.status === 'connected' ? [consent] : [];
  });
};

const SCOPE_LABELS = new Map<string, TextKey>([
  ['steps', 'ui.lib.healthConnect.recordSteps'],
  ['heart_rate', 'ui.lib.healthConnect.recordHeartRate'],
  ['resting_heart_rate', 'ui.lib.healthConnect.recordRestingHeartRate'],
  ['sleep', 'ui.lib.healthConnect.recordSleep'],
  ['weight', 'ui.lib.healthConnect.recordWeight'],
  ['workouts', 'ui.lib.healthConnect.recordWorkouts'],
]);

const scopeInWords = (scope: string) => {
  const label = SCOPE_LABELS.get(scope);
  return label ? translate(label).toLowerCase() : scope.replaceAll('_', ' ');
};

/** Those that the app has no text for go by the server's own names; nothing when there are none. */
export const scopesInWords = ({ scopes }: HealthConnection) => scopes.map(scopeInWords).join(', ');
