import type { RecoverySummary } from '../../../api/health/recovery';
import type { translate as Translate } from '../../../i18n/translate';
import { PROVIDER_LABEL } from '../../../lib/health/healthProviders';

export type SummaryDevice = NonNullable<RecoverySummary['device']>;

/** Only when it is certain: while the summary is on its way, nobody is told to connect what they have. */
export const isWithoutDevice = (summary: RecoverySummary | undefined) =>
  summary !== undefined && (!summary.device || summary.device.status === 'disconnected');

const sourceOf = ({ name, provider }: SummaryDevice, translate: typeof Translate) => {
  const label: string = PROVIDER_LABEL[provider] ?? provider;
  const isSame = name.trim().toLowerCase() === label.trim().toLowerCase();
  return isSame ? name : translate('ui.recover.recover.deviceVia', { name, provider: label });
};

/** Where the figures come from and how fresh they are. */
export const deviceLine = (device: SummaryDevice, time: string, translate: typeof Translate) => {
  const source = sourceOf(device, translate);
  return device.status === 'error'
    ? translate('ui.recover.recover.deviceLineError', { source })
    : translate('ui.recover.recover.deviceLineSynced', { source, time });
};
