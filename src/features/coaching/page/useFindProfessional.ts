import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { OfferingServiceType } from '../../../api/coaching/professionals';
import { COACH_BROWSING_ENABLED } from '../../../lib/releaseFlags';
import type { MoreRoutes } from '../../../navigation/tabRoutes';

/** The way to a new professional: through the directory, or by a match request in builds without one. */
export const useFindProfessional = () => {
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  return useCallback(
    (serviceType?: OfferingServiceType) => {
      if (COACH_BROWSING_ENABLED) navigate('CoachDiscovery', serviceType && { serviceType });
      else navigate('RequestGuidance');
    },
    [navigate],
  );
};
