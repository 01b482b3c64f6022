import { StyleSheet, View } from 'react-native';
import { extractErrorMessage } from '../../../../api/http/errors';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PROVIDER_LABEL } from '../../../../lib/health/healthProviders';
import type { HealthConnectRecordType } from '../../../../platform/healthConnect';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { Icon } from '../../../../ui/Icon';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { themed, typography, useTheme } from '../../../../ui/theme/theme';
import { type HealthConnectStatus, openHealthConnectInstall, openHealthConnectSettings } from '../access';
import { missingHealthConnectRecords, recordLabels } from '../reading/records';
import { useHealthConnect } from './useHealthConnect';

/** The state of the connection, and everything a member can do about it. */
export function HealthConnectCard() {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const healthConnect = useHealthConnect();
  const { granted, connected, checking } = healthConnect;
  // Who is connected must not be asked to connect while the phone still says what may be read.
  const status = checking ? undefined : healthConnect.status;
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Icon name="heart-pulse" size={22} color={connected ? colors.success : colors.textSecondary} />
        <Heading style={styles.title}>{PROVIDER_LABEL.health_connect}</Heading>
        {connected && <Pill tone="success" label={translate('ui.more.healthConnect.connected')} />}
      </View>
      <StatusLine status={status} granted={granted} />
      {connected ? (
        <ConnectedActions {...healthConnect} />
      ) : (
        <ConnectAction {...healthConnect} status={status} />
      )}
    </Card>
  );
}

type StatusLineProps = { status: HealthConnectStatus | undefined; granted: HealthConnectRecordType[] };

function StatusLine({ status, granted }: StatusLineProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const line = () => {
    if (!status) return translate('ui.more.healthConnect.hcChecking');
    if (status === 'update_required') return translate('ui.more.healthConnect.hcUpdateRequired');
    if (status !== 'available') return translate('ui.more.healthConnect.hcUnavailable');
    return granted.length
      ? translate('ui.more.healthConnect.hcReading', { types: recordLabels(granted) })
      : translate('ui.more.healthConnect.hcIntro');
  };
  return <Text style={styles.status}>{line()}</Text>;
}

type Connection = ReturnType<typeof useHealthConnect>;

const useOutcomes = () => {
  const translate = useTranslate();
  const toast = useToast();
  return {
    nothingFound: () => toast.show(translate('ui.more.healthConnect.nothingFound')),
    showSuccess: (message: string) => toast.show(message, 'success'),
    showError: (message: string) => toast.show(message, 'error'),
    failedWith: (fallback: TextKey) => (error: unknown) =>
      toast.show(extractErrorMessage(error, translate(fallback)), 'error'),
  };
};

function ConnectAction({ status, refused, connect }: Pick<Connection, 'status' | 'refused' | 'connect'>) {
  const translate = useTranslate();
  const { nothingFound, showSuccess, showError, failedWith } = useOutcomes();
  if (status === 'update_required') {
    return (
      <Button
        label={translate('ui.more.healthConnect.getHealthConnect')}
        onPress={openHealthConnectInstall}
      />
    );
  }
  if (status !== 'available') return null;
  const start = () =>
    connect.mutate(undefined, {
      onSuccess: ({ allowed, days }) => {
        if (!allowed.length) showError(translate('ui.more.healthConnect.nothingShared'));
        else if (days) showSuccess(translate('ui.more.healthConnect.syncedDaysFromHc', { count: days }));
        else nothingFound();
      },
      onError: failedWith('ui.more.healthConnect.connectError'),
    });
  return (
    <>
      <Button
        label={translate('ui.more.healthConnect.connect')}
        loading={connect.isPending}
        onPress={start}
      />
      {refused && <ManageButton />}
    </>
  );
}

function ManageButton() {
  const translate = useTranslate();
  return (
    <Button
      variant="secondary"
      label={translate('ui.more.healthConnect.manageInHc')}
      onPress={openHealthConnectSettings}
    />
  );
}

function ConnectedActions({ granted, connect, disconnect, sync }: Connection) {
  const translate = useTranslate();
  const { nothingFound, showSuccess, failedWith } = useOutcomes();
  const missing = missingHealthConnectRecords(granted);
  const syncNow = () =>
    sync.mutate(undefined, {
      onSuccess: ({ days }) =>
        days ? showSuccess(translate('ui.more.healthConnect.syncedDays', { count: days })) : nothingFound(),
      onError: failedWith('ui.more.healthConnect.syncError'),
    });
  const allowMore = () =>
    connect.mutate(undefined, {
      onSuccess: ({ days }) =>
        days
          ? showSuccess(translate('ui.more.healthConnect.syncedDaysFromHc', { count: days }))
          : nothingFound(),
      onError: failedWith('ui.more.healthConnect.connectError'),
    });
  const askToDisconnect = () =>
    confirmAction(
      translate('ui.more.healthConnect.disconnectTitle'),
      translate('ui.more.healthConnect.disconnectBody'),
      translate('ui.more.healthConnect.disconnect'),
      () => disconnect.mutate(undefined, { onError: failedWith('ui.more.healthConnect.disconnectError') }),
      true,
      translate('ui.more.healthConnect.cancel'),
    );
  return (
    <>
      <Button
        label={translate('ui.more.healthConnect.syncNow')}
        // The first sync belongs to connecting, and nothing else would show that it runs.
        loading={sync.isPending || (connect.isPending && !missing.length)}
        onPress={syncNow}
      />
      {missing.length > 0 && (
        <Button
          label={translate('ui.more.healthConnect.allowNewData', { types: recordLabels(missing) })}
          loading={connect.isPending}
          onPress={allowMore}
        />
      )}
      <ManageButton />
      <Button
        variant="secondary"
        label={translate('ui.more.healthConnect.disconnect')}
        loading={disconnect.isPending}
        onPress={askToDisconnect}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: 12 },
    header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
    title: { flex: 1, minWidth: 120 },
    status: { ...typography.meta, color: colors.textSecondary },
  }),
);
