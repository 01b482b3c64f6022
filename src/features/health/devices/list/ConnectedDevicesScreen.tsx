import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type Device, devicesQuery } from '../../../../api/health/devices';
import { useTranslate } from '../../../../i18n/useTranslate';
import { openInTab } from '../../../../navigation/openInTab';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { CircleButton } from '../../../../ui/recover/CircleButton';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../../ui/recover/SectionLabel';
import { EmptyState } from '../../../../ui/screen/EmptyState';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { useSyncNow } from '../../healthConnect/connection/useSyncNow';
import { findHealthConnectDevice } from '../../healthConnect/healthConnectDevice';
import { DataTypeChips } from './DataTypeChips';
import { DeviceCard } from './DeviceCard';
import { PLATFORMS, PlatformCard } from './PlatformCard';

export function ConnectedDevicesScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack, navigate, dispatch } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const { data: devices = [] } = useQuery(devicesQuery());
  const openHealthConnect = () => dispatch(openInTab('More', 'HealthConnect'));
  return (
    <RecoverShell
      centered
      title={translate('ui.recover.connectedDevices.title')}
      onBack={goBack}
      right={
        <CircleButton
          icon="plus"
          label={translate('ui.recover.connectedDevices.addDevice')}
          onPress={() => navigate('AddDevice')}
        />
      }
    >
      <SectionLabel small>{translate('ui.recover.connectedDevices.dataSyncStatus')}</SectionLabel>
      <DataTypeChips devices={devices} />
      <SectionLabel small>{translate('ui.recover.connectedDevices.activeDevices')}</SectionLabel>
      <QueryView
        query={devicesQuery()}
        errorMessage={translate('ui.recover.connectedDevices.loadError')}
        waiting={<SkeletonCard lines={3} />}
      >
        {(all) => <DeviceList devices={all} onConnect={openHealthConnect} />}
      </QueryView>
      <SectionLabel small>{translate('ui.recover.connectedDevices.availablePlatforms')}</SectionLabel>
      {PLATFORMS.map((platform) => (
        <PlatformCard key={platform.name} platform={platform} onConnect={openHealthConnect} />
      ))}
      <Text style={styles.footnote}>{translate('ui.recover.connectedDevices.androidHint')}</Text>
    </RecoverShell>
  );
}

function DeviceList({ devices, onConnect }: { devices: Device[]; onConnect: () => void }) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const { connected, syncNow } = useSyncNow();
  if (!devices.length) {
    return (
      <EmptyState
        title={translate('ui.recover.connectedDevices.emptyTitle')}
        subtitle={translate('ui.recover.connectedDevices.emptyBody')}
        actionLabel={translate('ui.recover.connectedDevices.addDevice')}
        onAction={() => navigate('AddDevice')}
      />
    );
  }
  const healthConnect = findHealthConnectDevice(devices);
  const open = ({ id: deviceId, provider, kind, name }: Device) =>
    navigate('DevicePairing', { provider, kind, name, deviceId });
  const sync = (device: Device) => {
    if (device !== healthConnect) navigate('SyncDashboard', { importDeviceId: device.id });
    else if (connected) void syncNow();
    // A failure would stand on the device, which another phone may well fill.
    else onConnect();
  };
  return devices.map((device) => (
    <DeviceCard key={device.id} device={device} onOpen={() => open(device)} onSync={() => sync(device)} />
  ));
}

const useStyles = themed((colors) =>
  StyleSheet.create({ footnote: { ...typography.meta, color: colors.textMuted } }),
);
