import { useNavigation } from '@react-navigation/native';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { healthConnectionsQuery, revokeHealthConnection } from '../../../../api/health/healthConnections';
import { extractErrorMessage } from '../../../../api/http/errors';
import { useTranslate } from '../../../../i18n/useTranslate';
import { openInTab } from '../../../../navigation/openInTab';
import { Button } from '../../../../ui/buttons/Button';
import { InfoCard } from '../../../../ui/cards/InfoCard';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { QueryView } from '../../../../ui/screen/QueryView';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { SkeletonCard } from '../../../../ui/screen/SkeletonCard';
import { HealthConnectCard } from '../connection/HealthConnectCard';
import { HEALTH_CONNECT_RECORDS, recordLabels } from '../reading/records';
import { ConsentCard } from './ConsentCard';
import { otherConsents } from './otherConsents';

export function HealthConnectScreen() {
  const translate = useTranslate();
  const { goBack, dispatch } = useNavigation();
  return (
    <ScreenContainer
      title={translate('ui.more.healthConnect.title')}
      subtitle={translate('ui.more.healthConnect.subtitle')}
      onBack={goBack}
    >
      <InfoCard
        tone="accent"
        title={translate('ui.more.healthConnect.infoTitleAndroid')}
        body={translate('ui.more.healthConnect.infoBodyAndroid')}
      />
      <HealthConnectCard />
      <InfoCard
        title={translate('ui.more.privacySettings.healthDataTitle')}
        body={[
          recordLabels(HEALTH_CONNECT_RECORDS),
          translate('ui.more.privacySettings.healthDataDescription'),
        ]}
      />
      <OtherConsents />
      <Button
        variant="secondary"
        label={translate('ui.more.healthConnect.connectedDevices')}
        onPress={() => dispatch(openInTab('Recover', 'ConnectedDevices'))}
      />
    </ScreenContainer>
  );
}

function OtherConsents() {
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const revoke = useMutation({
    mutationFn: revokeHealthConnection,
    onSuccess: () => toast.show(translate('ui.more.healthConnect.accessRevoked'), 'success'),
    onError: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.more.healthConnect.revokeError')), 'error'),
    // After a failure, too: it may be done with only the answer lost.
    onSettled: () => void cache.invalidateQueries({ queryKey: healthConnectionsQuery().queryKey }),
  });
  return (
    <QueryView
      query={healthConnectionsQuery()}
      errorMessage={translate('ui.more.healthConnect.loadError')}
      waiting={<SkeletonCard lines={3} />}
    >
      {(consents) =>
        otherConsents(consents).map((consent) => (
          <ConsentCard
            key={consent.id}
            consent={consent}
            isRevoking={revoke.isPending && revoke.variables === consent.id}
            onRevoke={() => revoke.mutate(consent.id)}
          />
        ))
      }
    </QueryView>
  );
}
