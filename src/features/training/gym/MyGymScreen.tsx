import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { extractErrorStatus } from '../../../api/http/errors';
import { type GymMembership, gymMeQuery } from '../../../api/training/gym';
import { useTranslate } from '../../../i18n/useTranslate';
import { gymPrivacyFooter } from '../../../lib/account/optionLabels';
import { openInTab } from '../../../navigation/openInTab';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { OutlineButton } from '../../../ui/settings/plain/OutlineButton';
import { Text } from '../../../ui/text/Text';
import { typography, useTheme } from '../../../ui/theme/theme';
import { GymAnnouncement, GymCard, GymEquipment, GymTimings } from './GymDetails';
import { NoticeCard } from './NoticeCard';

const NOT_FOUND = 404;

export function MyGymScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'MyGym'>) {
  const translate = useTranslate();
  const { data: membership, error, isPending, refetch } = useQuery(gymMeQuery());
  const openCode = () => navigation.navigate('PartnerCode', undefined, { pop: true });
  const page = () => {
    if (isPending) return <SkeletonCard lines={4} />;
    if (extractErrorStatus(error) === NOT_FOUND) {
      return (
        <NoticeCard
          title={translate('ui.more.myGym.noGymTitle')}
          body={translate('ui.more.myGym.noGymBody')}
          action={translate('ui.more.myGym.enterPartnerCode')}
          onAction={openCode}
        />
      );
    }
    if (!membership) return <ErrorState message={translate('ui.more.myGym.loadError')} onRetry={refetch} />;
    return (
      <Gym
        membership={membership}
        onWorkout={() => navigation.dispatch(openInTab('Train', 'GymWorkout'))}
        onCode={openCode}
      />
    );
  };
  return (
    <RecoverShell centered title={translate('ui.more.myGym.title')} onBack={navigation.goBack}>
      {page()}
    </RecoverShell>
  );
}

type GymProps = { membership: GymMembership; onWorkout: () => void; onCode: () => void };

function Gym({ membership, onWorkout, onCode }: GymProps) {
  const { colors } = useTheme();
  const translate = useTranslate();
  return (
    <>
      <GymCard membership={membership} />
      <GymAnnouncement membership={membership} />
      <GymTimings membership={membership} />
      <GymEquipment membership={membership} />
      <Button label={translate('ui.more.myGym.seeTodaysWorkout')} onPress={onWorkout} />
      <OutlineButton label={translate('ui.more.myGym.partnerCode')} onPress={onCode} />
      <Text style={[typography.meta, { color: colors.textSecondary }]}>{gymPrivacyFooter()}</Text>
    </>
  );
}
