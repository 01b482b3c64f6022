import { connectHealthProvider, revokeHealthConnection } from '../../../api/health/healthConnections';
import { noPermissions } from './access';
import { connectedMember } from './connectedMember';
import { HEALTH_CONNECT_DEVICE } from './healthConnectDevice';

/** Tells the server what the member allows. */
export const recordConsent = async (scopes: string[]) => {
  const { provider } = HEALTH_CONNECT_DEVICE;
  const consent = await connectHealthProvider({ provider, scopes });
  if (await connectedMember.isSignedIn()) return;
  // The member has disconnected before the server had this consent, and no screen could end it any more.
  await revokeHealthConnection(consent.id);
  throw noPermissions();
};
