import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { partnerQuery } from '../../../api/training/partner';
import { useTranslate } from '../../../i18n/useTranslate';
import { PARTNER_PROGRAMS_ENABLED } from '../../../lib/releaseFlags';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { ListRow } from '../../../ui/cards/ListRow';

/** For members of a partner gym: today's workout with the machines that stand there. */
export function GymCard() {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<TrainRoutes>>();
  const { data: partner } = useQuery({
    ...partnerQuery(),
    enabled: PARTNER_PROGRAMS_ENABLED,
  });
  if (!PARTNER_PROGRAMS_ENABLED || !partner) return null;
  return (
    <ListRow
      icon="dumbbell"
      title={translate('ui.train.train.gymWorkout')}
      subtitle={translate('ui.train.train.gymChecked', { gym: partner.gym.name })}
      onPress={() => navigate('GymWorkout')}
    />
  );
}
