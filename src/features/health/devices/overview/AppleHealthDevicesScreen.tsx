import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { devicesQuery } from '../../../../api/health/devices';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PROVIDER_LABEL } from '../../../../lib/health/healthProviders';
import { openInTab } from '../../../../navigation/openInTab';
import { Card } from '../../../../ui/cards/Card';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { QueryView } from '../../../../ui/screen/QueryView';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { GroupHeader } from '../../../../ui/settings/plain/GroupHeader';
import { OutlineButton } from '../../../../ui/settings/plain/OutlineButton';
import { ToggleRow } from '../../../../ui/settings/plain/ToggleRow';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { openHealthConnectInstall, openHealthConnectSettings } from '../../healthConnect/access';
import { useHealthConnect } from '../../healthConnect/connection/useHealthConnect';
import { DeviceSummary } from './DeviceSummary';
import { healthConnectLine } from './healthConnectLine';
import { PermissionGroup } from './PermissionGroup';
import { useConnectionSwitch } from './useConnectionSwitch';

const provider = PROVIDER_LABEL.health_connect;

export function AppleHealthDevicesScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack, dispatch } = useNavigation();
  const { data: devices } = useQuery(devicesQuery());
  const healthConnect = useHealthConnect();
  const { turn, syncNow } = useConnectionSwitch(healthConnect);
  const { status, granted, connected, refused, checking, sync } = healthConnect;
  const isSwitching = healthConnect.connect.isPending || healthConnect.disconnect.isPending;
  return (
    <RecoverShell
      centered
      title={translate('ui.more.appleHealthDevices.title', { provider })}
      onBack={goBack}
    >
      <Summaries />
      <GroupHeader>{translate('ui.more.appleHealthDevices.permissionsHeader')}</GroupHeader>
      <PermissionGroup devices={devices}>
        <ToggleRow
          icon="heart-pulse"
          title={provider}
          subtitle={healthConnectLine(status, granted.length, translate)}
          value={connected}
          disabled={checking || status !== 'available' || isSwitching}
          onValueChange={turn}
        />
      </PermissionGroup>
      {status === 'update_required' && (
        <OutlineButton
          icon="download"
          label={translate('ui.more.appleHealthDevices.getHealthConnect')}
          onPress={openHealthConnectInstall}
        />
      )}
      {connected && (
        <OutlineButton
          icon="refresh-cw"
          label={translate(
            // Connecting ends with the first sync, which can take a while.
            sync.isPending || healthConnect.connect.isPending
              ? 'ui.more.appleHealthDevices.syncing'
              : 'ui.more.appleHealthDevices.syncNow',
          )}
          disabled={sync.isPending || isSwitching}
          onPress={syncNow}
        />
      )}
      {(connected || refused) && (
        <OutlineButton
          icon="settings"
          label={translate('ui.more.appleHealthDevices.manageInHc')}
          onPress={openHealthConnectSettings}
        />
      )}
      <OutlineButton
        label={translate('ui.more.appleHealthDevices.addNewDevice')}
        onPress={() => dispatch(openInTab('Recover', 'AddDevice'))}
      />
      {!!devices?.length && (
        <OutlineButton
          label={translate('ui.more.appleHealthDevices.devicesHistory')}
          onPress={() => dispatch(openInTab('Recover', 'ConnectedDevices'))}
        />
      )}
      <Text style={styles.footnote}>{translate('ui.more.appleHealthDevices.footerAndroid')}</Text>
    </RecoverShell>
  );
}

function Summaries() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <QueryView
      query={devicesQuery()}
      errorMessage={translate('ui.more.appleHealthDevices.devicesLoadError')}
      waiting={<SkeletonCard lines={3} />}
    >
      {(devices) =>
        devices.length ? (
          devices.map((device) => <DeviceSummary key={device.id} device={device} />)
        ) : (
          <Card style={styles.empty}>
            <Heading>{translate('ui.more.appleHealthDevices.noDeviceTitle')}</Heading>
            <Text style={styles.emptyText}>
              {translate('ui.more.appleHealthDevices.noDeviceBodyAndroid')}
            </Text>
          </Card>
        )
      }
    </QueryView>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    empty: { gap: spacing.xs },
    emptyText: { ...typography.bodySmall, color: colors.textSecondary },
    footnote: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
