import { translate } from '../../../i18n/translate';
import { appState } from '../../../platform/appState';
import { type HealthConnect, type HealthPermission, healthConnect } from '../../../platform/healthConnect';
import { links } from '../../../platform/links';
import { connectedMember } from './connectedMember';
import { HEALTH_CONNECT_RECORDS } from './reading/records';

export type HealthConnectStatus = 'available' | 'update_required' | 'unavailable' | 'unsupported';

const APP_PACKAGE = 'com.google.android.apps.healthdata';

export const statusFromSdk = (code: number): HealthConnectStatus => {
  if (code === 3) return 'available';
  return code === 2 ? 'update_required' : 'unavailable';
};

export const getHealthConnectStatus = async (): Promise<HealthConnectStatus> => {
  try {
    return statusFromSdk(await healthConnect.sdkStatus());
  } catch {
    return 'unsupported';
  }
};

let started: Promise<void> | null = null;

const start = async () => {
  if (!(await healthConnect.start())) throw new Error(translate('ui.lib.healthConnect.couldNotStart'));
};

/** Waits for the one start that all callers share; a failed one is tried again by the next. */
export const ready = () => {
  started ??= start().catch((error) => {
    started = null;
    throw error;
  });
  return started;
};

export const noPermissions = () => new Error(translate('ui.lib.healthConnect.noPermissions'));

/** Reading takes a while, in which the member may disconnect or sign out: from then on nothing is asked. */
export const stillConnected = async () => {
  if (!(await connectedMember.isSignedIn())) throw noPermissions();
};

const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (appState.current() === 'active') return resolve();
    const stop = appState.subscribe((phase) => {
      if (phase !== 'active') return;
      stop();
      resolve();
    });
  });

/**
 * One more question to the phone's data. Only an app that is in front has an answer: others are told that there is nothing, or that
 * they may not read it. What was asked as the member left is asked again when they are back.
 */
export const askPhone = async <Answer>(
  question: (phone: HealthConnect) => Promise<Answer>,
): Promise<Answer> => {
  await untilInFront();
  await stillConnected();
  let wasLeft = appState.current() !== 'active';
  const stop = appState.subscribe(() => {
    wasLeft = true;
  });
  try {
    const answer = await question(healthConnect);
    if (!wasLeft) return answer;
  } catch (failure) {
    if (!wasLeft) throw failure;
  } finally {
    stop();
  }
  return askPhone(question);
};

const readable = (permissions: HealthPermission[]) =>
  HEALTH_CONNECT_RECORDS.filter((type) =>
    permissions.some(({ accessType, recordType }) => accessType === 'read' && recordType === type),
  );

/** What may be read for the signed-in member: nothing unless it was they who connected on this phone. */
export const getGrantedHealthConnectRecords = async () => {
  if (!(await connectedMember.isSignedIn())) return [];
  if ((await getHealthConnectStatus()) !== 'available') return [];
  await ready();
  return readable(await healthConnect.granted());
};

/** Shows the phone's own dialog. */
export const requestHealthConnectPermissions = async () => {
  await ready();
  return readable(await healthConnect.requestReading(HEALTH_CONNECT_RECORDS));
};

export const revokeHealthConnectPermissions = async () => {
  await ready();
  await healthConnect.revokeAll();
};

export const openHealthConnectInstall = () => {
  const ignore = () => undefined;
  links
    .open(`market://details?id=${APP_PACKAGE}`)
    .catch(() => links.open(`https://play.google.com/store/apps/details?id=${APP_PACKAGE}`))
    .catch(ignore);
};

export const openHealthConnectSettings = () => healthConnect.openSettings();
