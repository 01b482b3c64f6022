import type { HealthConnection } from '../../../../api/health/healthConnections';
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

/** The server's own names, made readable; nothing when there are none. */
export const scopesInWords = ({ scopes }: HealthConnection) => scopes.join(', ').replaceAll('_', ' ');
