import type { QueryClient } from '@tanstack/react-query';
import { healthConnectionsQuery, revokeHealthConnection } from '../../../../api/health/healthConnections';
import { type AppPhase, appState } from '../../../../platform/appState';
import { requestHealthConnectPermissions, revokeHealthConnectPermissions } from '../access';
import { connectedMember } from '../connectedMember';
import { HEALTH_CONNECT_DEVICE } from '../healthConnectDevice';
import { recordConsent } from '../recordConsent';
import { syncHealthConnect } from '../syncHealthConnect';
import { HC_GRANTED_KEY } from './refreshAfterHealthSync';

const { provider } = HEALTH_CONNECT_DEVICE;

let keepAllowed = () => {};
/** While the phone's dialog lies over the app, which isn't left by that, and until it is stored who has connected. */
let isAsking = false;

/**
 * The phone takes back what was allowed only when the app is left, and then also from a member who has connected again since:
 * it isn't asked to any sooner.
 */
const revokeWhenLeft = () => {
  keepAllowed();
  const look = (phase: AppPhase) => {
    if (phase === 'active' || isAsking) return;
    keepAllowed();
    revokeHealthConnectPermissions().catch(() => {}); // nothing is read without the member's connection
  };
  keepAllowed = appState.subscribe(look);
  look(appState.current());
};

const askToRead = async () => {
  const memberId = connectedMember.signedIn();
  isAsking = true;
  try {
    const allowed = await requestHealthConnectPermissions();
    if (allowed.length && memberId) {
      await connectedMember.connect(memberId);
      keepAllowed();
    }
    return allowed;
  } finally {
    isAsking = false;
  }
};

/** Asks the phone for every kind of data; also for what was held back the first time. */
export const connectHealthConnect = async (cache: QueryClient) => {
  const allowed = await askToRead();
  cache.setQueryData(HC_GRANTED_KEY, allowed);
  if (!allowed.length) return { allowed, days: 0 };
  await recordConsent(allowed);
  const { days } = await syncHealthConnect();
  return { allowed, days };
};

/**
 * The server's consent goes first: if it can't be reached, nothing has changed and the member can try again. The
 * other way round, no screen could end that consent any more.
 */
export const disconnectHealthConnect = async (cache: QueryClient) => {
  const memberId = connectedMember.signedIn();
  const consents = await cache.fetchQuery({ ...healthConnectionsQuery(), staleTime: 0 });
  const consent = consents.find((one) => one.provider === provider && one.status === 'connected');
  if (consent) await revokeHealthConnection(consent.id);
  // Whoever removes the device may have connected another phone, and this one reads for somebody else.
  if (await connectedMember.isAnother(memberId)) return;
  await connectedMember.disconnect();
  cache.setQueryData(HC_GRANTED_KEY, []);
  revokeWhenLeft();
};
