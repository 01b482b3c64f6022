import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { ActionButton } from '../../../../ui/recover/ActionButton';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { Text } from '../../../../ui/text/Text';
import { fonts, themed, typography } from '../../../../ui/theme/theme';
import { HealthConnectCard } from '../../healthConnect/connection/HealthConnectCard';
import { KIND_ICON, KIND_KEYS, providerName } from '../deviceLook';
import { DataPermissions } from './DataPermissions';
import { DeviceHero } from './DeviceHero';
import { DeviceRow } from './DeviceRow';
import { HEALTH_CONNECT_NOT_CONFIRMED, HEALTH_CONNECT_SOURCE_APP } from './deviceCatalogue';
import { PairingNote } from './PairingNote';

type Device = RecoverRoutes['DevicePairing'];

/** A device that the member has, or how one of the catalogue gets its readings here. */
export function DevicePairingScreen() {
  const translate = useTranslate();
  const navigation = useNavigation();
  const { params: device } = useRoute<RouteProp<RecoverRoutes, 'DevicePairing'>>();
  const { deviceId, provider } = device;
  return (
    <RecoverShell
      centered
      title={translate(
        deviceId ? 'ui.recover.devicePairing.titleDevice' : 'ui.recover.devicePairing.titlePair',
      )}
      onBack={navigation.goBack}
    >
      {deviceId ? (
        <OwnDevice device={device} deviceId={deviceId} />
      ) : provider === 'apple_health' ? (
        <AppleWatch device={device} />
      ) : (
        <HealthConnectGuide device={device} />
      )}
      <ActionButton
        variant="dark"
        label={translate('ui.recover.devicePairing.backToDevices')}
        onPress={() => navigation.dispatch(StackActions.replace('ConnectedDevices'))}
      />
      {deviceId && <PermissionsNote />}
    </RecoverShell>
  );
}

const useViaProvider = ({ provider, kind }: Device) => {
  const translate = useTranslate();
  return translate('ui.recover.devicePairing.viaProvider', {
    provider: providerName(provider),
    kind: translate(KIND_KEYS[kind]),
  });
};

function AppleWatch({ device: { name, provider } }: { device: Device }) {
  const translate = useTranslate();
  return (
    <>
      <DeviceRow name={name} subtitle={providerName(provider)} />
      <PairingNote
        title={translate('ui.recover.devicePairing.appleWatchTitle')}
        text={translate('ui.recover.devicePairing.appleWatchBody')}
      />
    </>
  );
}

function HealthConnectGuide({ device }: { device: Device }) {
  const translate = useTranslate();
  const { name, brand = '' } = device;
  const app = HEALTH_CONNECT_SOURCE_APP[brand];
  return (
    <>
      <DeviceRow name={name} subtitle={useViaProvider(device)} />
      {app && <PairingNote text={translate('ui.recover.devicePairing.brandStep', { app, brand })} />}
      {HEALTH_CONNECT_NOT_CONFIRMED.includes(brand) && (
        <PairingNote
          title={translate('ui.recover.devicePairing.notConfirmedTitle', { brand })}
          text={translate('ui.recover.devicePairing.notConfirmedBody', { brand, appName: BRAND_NAME })}
        />
      )}
      <PairingNote
        title={translate('ui.more.healthConnect.infoTitleAndroid')}
        text={translate('ui.more.healthConnect.infoBodyAndroid')}
      />
      <HealthConnectCard />
    </>
  );
}

function OwnDevice({ device, deviceId }: { device: Device; deviceId: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { name, kind, provider } = device;
  return (
    <>
      <DeviceHero icon={KIND_ICON[kind]} />
      <PairingNote
        centered
        title={translate('ui.recover.devicePairing.deviceAdded')}
        text={translate('ui.recover.devicePairing.howDataArrives')}
      />
      {provider === 'health_connect' && <HealthConnectCard />}
      <DeviceRow
        name={name}
        subtitle={useViaProvider(device)}
        icon={KIND_ICON[kind]}
        right={<Text style={styles.added}>{translate('ui.recover.devicePairing.added')}</Text>}
      />
      <DataPermissions deviceId={deviceId} />
      <ActionButton
        label={translate('ui.recover.devicePairing.importValues')}
        onPress={() => dispatch(StackActions.replace('SyncDashboard', { importDeviceId: deviceId }))}
      />
    </>
  );
}

function PermissionsNote() {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Text style={styles.note}>
      {translate('ui.recover.devicePairing.permissionsNote', { brand: BRAND_NAME })}
    </Text>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    added: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.successText },
    note: { ...typography.meta, color: colors.textMuted },
  }),
);
