import { useIsMutating, useMutation, useMutationState, useQueryClient } from '@tanstack/react-query';
import {
  DEVICES_KEY,
  type Device,
  type DevicePermission,
  devicesQuery,
  fetchDevices,
  updateDevicePermissions,
} from '../../../api/health/devices';

type PermissionChange = { deviceIds: string[]; permissions: DevicePermission[]; isOn: boolean };

/** What the list becomes with some permissions given or taken away. */
export const withPermissions = (
  current: readonly DevicePermission[],
  changed: readonly DevicePermission[],
  isOn: boolean,
) =>
  isOn
    ? [...current, ...changed.filter((permission) => !current.includes(permission))]
    : current.filter((permission) => !changed.includes(permission));

export const hasPermissions = (device: Device, permissions: readonly DevicePermission[]) =>
  permissions.every((permission) => device.permissions.includes(permission));

const changed = (device: Device, { deviceIds, permissions, isOn }: PermissionChange): Device =>
  deviceIds.includes(device.id)
    ? { ...device, permissions: withPermissions(device.permissions, permissions, isOn) }
    : device;

const KEY = ['device-permissions'];

/**
 * Each change sends whole lists: they go out one after the other, and begin with what the devices may by now. A list from before
 * would share again what another phone has switched off.
 */
export const useDevicePermissions = (onError?: (failure: Error) => void) => {
  const cache = useQueryClient();
  return useMutation({
    mutationKey: KEY,
    scope: { id: 'device-permissions' },
    mutationFn: async ({ deviceIds, permissions, isOn }: PermissionChange) => {
      const devices = await fetchDevices();
      const permitted = (deviceId: string) => devices.find(({ id }) => id === deviceId)?.permissions ?? [];
      await Promise.all(
        deviceIds.map((id) => updateDevicePermissions(id, withPermissions(permitted(id), permissions, isOn))),
      );
    },
    // Should the network go before the list is read again, a switch would turn back that was saved.
    onSuccess: (_, change) =>
      cache.setQueryData(devicesQuery().queryKey, (devices) =>
        devices?.map((device) => changed(device, change)),
      ),
    onError,
    onSettled: () => cache.invalidateQueries({ queryKey: DEVICES_KEY }),
  });
};

/** What a device may, with the latest presses while they are being saved. A failed one takes back its own and no other. */
export const useShownPermissions = (device: Device | undefined) => {
  const running = useMutationState({
    filters: { mutationKey: KEY, status: 'pending' },
    select: ({ state }) => state.variables as PermissionChange,
  });
  return device && running.reduce(changed, device).permissions;
};

/** Until it is over, the lists at hand are the former ones. */
export const useIsChangingPermissions = () => useIsMutating({ mutationKey: KEY }) > 0;
