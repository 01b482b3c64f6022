import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DeviceSyncBatch, type DeviceSyncStatus, syncDevice } from '../../../../api/health/deviceSync';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { BottomSheet } from '../../../../ui/dialogs/BottomSheet';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { useLastNonNull } from '../../../../ui/dialogs/useLastNonNull';
import { Chip } from '../../../../ui/fields/Chip';
import { TextField } from '../../../../ui/fields/TextField';
import { useEnterToNextField } from '../../../../ui/fields/useEnterToNextField';
import { ErrorText } from '../../../../ui/text/ErrorText';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { refreshAfterHealthSync } from '../../healthConnect/connection/refreshAfterHealthSync';
import { buildSample, EMPTY_FORM, FIELDS, hasSkippedValues, IMPORT_FIELDS, isWhole } from './buildSample';

export type SyncedDevice = DeviceSyncStatus['device'];

type ImportSheetProps = {
  devices: SyncedDevice[];
  firstDeviceId: string;
  visible: boolean;
  onClose: () => void;
};

type Import = { device: SyncedDevice; batch: DeviceSyncBatch };

const useImport = (onFailure: (message: string) => void) => {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  return useMutation({
    mutationFn: ({ device, batch }: Import) => syncDevice(device.id, { ...batch, isTyped: true }),
    // Also when the sheet has been closed meanwhile: the values are in.
    onSuccess: (_answer, { device, batch }) => {
      if (batch.samples.some((sample) => hasSkippedValues(sample, device.permissions))) {
        toast.show(translate('ui.recover.syncDashboard.importedSomeSkipped'));
      } else {
        toast.show(translate('ui.recover.syncDashboard.valuesImported'), 'success');
      }
    },
    onError: (failure) =>
      onFailure(extractErrorMessage(failure, translate('ui.recover.syncDashboard.importError'))),
    // After a failure, too: they may be in with only the answer lost.
    onSettled: () => void refreshAfterHealthSync(cache),
  });
};

/** What a device shows today, typed in. Each opening is a new sheet, and so begins empty. */
export function ImportSheet({ devices, firstDeviceId, visible, onClose }: ImportSheetProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const [deviceId, setDeviceId] = useState(firstDeviceId);
  const [form, setForm] = useState(EMPTY_FORM);
  const [error, setError] = useState<string | null>(null);
  const { mutate, isPending } = useImport((message) => {
    setError(message);
    // Who has closed the sheet meanwhile would take the values for imported.
    if (!visible) toast.show(message, 'error');
  });
  // Of one that another phone has removed meanwhile, the server's refusal tells.
  const device = useLastNonNull(devices.find(({ id }) => id === deviceId) ?? null);

  const send = () => {
    if (!device) return;
    const built = buildSample(form, translate);
    if ('error' in built) {
      setError(built.error);
      return;
    }
    setError(null);
    const { sample, batteryPct } = built;
    mutate({ device, batch: { samples: [sample], batteryPct } }, { onSuccess: onClose });
  };
  const enterKey = useEnterToNextField(IMPORT_FIELDS);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={translate('ui.recover.syncDashboard.importSheetTitle')}
    >
      {devices.length > 1 && (
        <View style={styles.chips}>
          {devices.map(({ id, name }) => (
            <Chip key={id} label={name} selected={id === deviceId} onPress={() => setDeviceId(id)} />
          ))}
        </View>
      )}
      <Text style={styles.intro}>
        {translate('ui.recover.syncDashboard.importIntro', {
          device: device?.name ?? translate('ui.recover.syncDashboard.yourDevice'),
        })}
      </Text>
      {IMPORT_FIELDS.map((field) => (
        <TextField
          key={field}
          {...enterKey(field)}
          label={translate(FIELDS[field].label)}
          keyboardType={isWhole(field) ? 'numeric' : 'decimal-pad'}
          value={form[field]}
          onChangeText={(text) => setForm((current) => ({ ...current, [field]: text }))}
        />
      ))}
      <ErrorText text={error} />
      <Button label={translate('ui.recover.syncDashboard.importValues')} loading={isPending} onPress={send} />
    </BottomSheet>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    intro: { ...typography.bodySmall, color: colors.textSecondary },
  }),
);
