import type { translate as Translate } from '../../../../i18n/translate';
import type { HealthConnectStatus } from '../../healthConnect/access';
import { HEALTH_CONNECT_RECORDS } from '../../healthConnect/reading/records';

/** What the row of Health Connect says of itself. */
export const healthConnectLine = (
  status: HealthConnectStatus | undefined,
  granted: number,
  translate: typeof Translate,
) => {
  if (!status) return translate('ui.more.appleHealthDevices.hcChecking');
  if (status === 'unavailable') return translate('ui.more.appleHealthDevices.hcUnavailable');
  if (status === 'update_required') return translate('ui.more.appleHealthDevices.hcUpdateRequired');
  if (status === 'unsupported') return translate('ui.more.appleHealthDevices.hcUnsupported');
  return granted
    ? translate('ui.more.appleHealthDevices.hcReading', { granted, total: HEALTH_CONNECT_RECORDS.length })
    : translate('ui.more.appleHealthDevices.hcIntro');
};
