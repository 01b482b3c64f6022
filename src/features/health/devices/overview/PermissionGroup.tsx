import type { ReactNode } from 'react';
import type { Device, DevicePermission } from '../../../../api/health/devices';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { RowGroup } from '../../../../ui/settings/plain/RowGroup';
import { ToggleRow } from '../../../../ui/settings/plain/ToggleRow';
import { hasPermissions, useDevicePermissions, useIsChangingPermissions } from '../useDevicePermissions';

type Row = { title: TextKey; subtitle: TextKey; permissions: DevicePermission[] };

const ROWS: Row[] = [
  {
    title: 'ui.more.appleHealthDevices.permHeartRateTitle',
    subtitle: 'ui.more.appleHealthDevices.permHeartRateSubtitle',
    permissions: ['heart_rate'],
  },
  {
    title: 'ui.more.appleHealthDevices.permSleepTitle',
    subtitle: 'ui.more.appleHealthDevices.permSleepSubtitle',
    permissions: ['sleep'],
  },
  {
    title: 'ui.more.appleHealthDevices.permActivityTitle',
    subtitle: 'ui.more.appleHealthDevices.permActivitySubtitle',
    permissions: ['steps', 'workouts'],
  },
];

type PermissionGroupProps = {
  /** Absent as long as nobody knows. */
  devices: readonly Device[] | undefined;
  /** Stands above the rows. */
  children: ReactNode;
};

/** Each row speaks for all devices at once. */
export function PermissionGroup({ devices: known, children }: PermissionGroupProps) {
  const translate = useTranslate();
  const devices = known ?? [];
  const { mutate } = useDevicePermissions((failure) =>
    showFailure(
      failure,
      translate('ui.more.appleHealthDevices.permissionsError'),
      translate('ui.more.appleHealthDevices.connectionErrorBody'),
    ),
  );
  const isChanging = useIsChangingPermissions();
  return (
    <RowGroup>
      {children}
      {ROWS.map(({ title, subtitle, permissions }) => (
        <ToggleRow
          key={title}
          title={translate(title)}
          subtitle={translate(
            known?.length === 0 ? 'ui.more.appleHealthDevices.addDeviceToManage' : subtitle,
          )}
          value={devices.length > 0 && devices.every((device) => hasPermissions(device, permissions))}
          disabled={!devices.length || isChanging}
          onValueChange={(isOn) => mutate({ deviceIds: devices.map(({ id }) => id), permissions, isOn })}
        />
      ))}
    </RowGroup>
  );
}
