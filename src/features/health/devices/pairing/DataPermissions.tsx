import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { devicesQuery } from '../../../../api/health/devices';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { Icon } from '../../../../ui/Icon';
import { SectionLabel } from '../../../../ui/recover/SectionLabel';
import { Toggle } from '../../../../ui/recover/Toggle';
import { RowGroup } from '../../../../ui/settings/plain/RowGroup';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { useDevicePermissions, useShownPermissions } from '../useDevicePermissions';
import { PERMISSION_ROWS } from './deviceCatalogue';

const ALL = PERMISSION_ROWS.map(({ key }) => key);

/** Each switch saves at once. Until the device's own list is known they are locked: they show more than it may share. */
export function DataPermissions({ deviceId }: { deviceId: string }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const { data: devices } = useQuery(devicesQuery());
  const shown = useShownPermissions(devices?.find(({ id }) => id === deviceId));
  const { mutate } = useDevicePermissions((failure) =>
    toast.show(
      extractErrorMessage(failure, translate('ui.recover.devicePairing.savePermissionsError')),
      'error',
    ),
  );
  return (
    <>
      <SectionLabel small>{translate('ui.recover.devicePairing.dataPermissions')}</SectionLabel>
      <RowGroup>
        {PERMISSION_ROWS.map(({ key, label, icon }) => (
          <View key={key} style={styles.row}>
            <Icon name={icon} size={18} color={colors.accent} />
            <Text style={styles.label}>{translate(label)}</Text>
            <Toggle
              label={translate(label)}
              value={(shown ?? ALL).includes(key)}
              disabled={!shown}
              onChange={(isOn) => mutate({ deviceIds: [deviceId], permissions: [key], isOn })}
            />
          </View>
        ))}
      </RowGroup>
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: touch.min + 4,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    label: { ...typography.body, flex: 1, color: colors.textPrimary },
  }),
);
