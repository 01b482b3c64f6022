import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { deviceSyncStatusQuery } from '../../../../api/health/deviceSync';
import { fetchDevices, removeDevice } from '../../../../api/health/devices';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { SectionLabel } from '../../../../ui/recover/SectionLabel';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { disconnectHealthConnect } from '../../healthConnect/connection/connectionActions';
import { refreshAfterHealthSync } from '../../healthConnect/connection/refreshAfterHealthSync';
import { findHealthConnectDevice } from '../../healthConnect/healthConnectDevice';
import { DataStreams } from './DataStreams';
import { DeviceRunCard } from './DeviceRunCard';
import { ImportSheet, type SyncedDevice } from './ImportSheet';
import { SyncHealthCard } from './SyncHealthCard';

type Props = NativeStackScreenProps<RecoverRoutes, 'SyncDashboard'>;

export function SyncDashboardScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const answer = useQuery(deviceSyncStatusQuery());
  const devices = shouldShowError(answer) ? undefined : answer.data;
  const remove = useRemoveDevice();
  const [sheet, setSheet] = useState({ opening: 0, deviceId: '', isShown: false });
  const openSheet = (deviceId: string) =>
    setSheet(({ opening }) => ({ opening: opening + 1, deviceId, isShown: true }));

  // The page that opened this one may have named a device before the list is here.
  const importDeviceId = route.params?.importDeviceId;
  const isNamed = devices?.some(({ device }) => device.id === importDeviceId);
  useEffect(() => {
    if (!importDeviceId || !isNamed || sheet.isShown) return;
    setSheet(({ opening }) => ({ opening: opening + 1, deviceId: importDeviceId, isShown: true }));
    navigation.setParams({ importDeviceId: undefined });
  }, [importDeviceId, isNamed, navigation, sheet.isShown]);

  return (
    <RecoverShell centered title={translate('ui.recover.syncDashboard.title')} onBack={navigation.goBack}>
      <QueryView
        query={deviceSyncStatusQuery()}
        errorMessage={translate('ui.recover.syncDashboard.statusLoadError')}
        waiting={<SkeletonCard lines={3} />}
      >
        {(all) => (
          <SyncHealthCard
            devices={all}
            onAdd={() => navigation.navigate('AddDevice')}
            onSync={() => openSheet(all[0]!.device.id)}
          />
        )}
      </QueryView>
      {!!devices?.length && (
        <Text style={styles.note}>{translate('ui.recover.syncDashboard.syncAllExplainer')}</Text>
      )}
      <SectionLabel small>{translate('ui.recover.syncDashboard.dataStreams')}</SectionLabel>
      <DataStreams />
      {!!devices?.length && (
        <SectionLabel small>{translate('ui.recover.syncDashboard.devices')}</SectionLabel>
      )}
      {devices?.map((status) => (
        <DeviceRunCard
          key={status.device.id}
          status={status}
          onImport={() => openSheet(status.device.id)}
          onRemove={() => remove(status.device)}
        />
      ))}
      {sheet.opening > 0 && (
        <ImportSheet
          key={sheet.opening}
          devices={(answer.data ?? []).map(({ device }) => device)}
          firstDeviceId={sheet.deviceId}
          visible={sheet.isShown}
          onClose={() => setSheet((current) => ({ ...current, isShown: false }))}
        />
      )}
    </RecoverShell>
  );
}

const useRemoveDevice = () => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: async (id: string) => {
      // Still connected, a phone would add it again with its next readings.
      if (findHealthConnectDevice(await fetchDevices())?.id === id) await disconnectHealthConnect(cache);
      await removeDevice(id);
    },
    onSuccess: (_answer, removedId) => {
      // At once: a device that still stands there would be removed a second time.
      cache.setQueryData(deviceSyncStatusQuery().queryKey, (devices) =>
        devices?.filter(({ device }) => device.id !== removedId),
      );
      toast.show(translate('ui.recover.syncDashboard.deviceRemoved'), 'success');
    },
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.recover.syncDashboard.removeError')), 'error'),
    // After a failure, too: it may be done with only the answer lost.
    onSettled: () => void refreshAfterHealthSync(cache),
  });
  return ({ id, name }: SyncedDevice) =>
    confirmAction(
      translate('ui.recover.syncDashboard.removeTitle'),
      translate('ui.recover.syncDashboard.removeBody', { name }),
      translate('ui.recover.syncDashboard.remove'),
      () => mutate(id),
      true,
      translate('ui.recover.syncDashboard.cancel'),
    );
};

const useStyles = themed((colors) =>
  StyleSheet.create({ note: { ...typography.meta, color: colors.textMuted } }),
);
