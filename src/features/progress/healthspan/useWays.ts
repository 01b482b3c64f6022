import { openInTab } from '../../../navigation/openInTab';
import { type ProgressNavigation, useProgressNavigation } from '../progressNavigation';

/** Where a member goes on from the estimates, mostly to add what one of them lacks. */
const WAYS = {
  profile: ({ navigate }) => navigate('EditProfile'),
  conditions: ({ navigate }) => navigate('HealthSafety'),
  privacy: ({ navigate }) => navigate('PrivacySettings'),
  tape: ({ navigate }) => navigate('LogMeasurement', { view: 'list' }),
  answers: ({ navigate }) => navigate('HealthspanAnswers'),
  bloodPressure: ({ navigate }) => navigate('HealthReadings', { kind: 'blood_pressure' }),
  vo2max: ({ navigate }) => navigate('HealthReadings', { kind: 'vo2max' }),
  trends: ({ navigate }) => navigate('HealthTrends'),
  recoveryLog: ({ dispatch }) => dispatch(openInTab('Recover', 'Recovery')),
  sleep: ({ dispatch }) => dispatch(openInTab('Recover', 'Sleep')),
  recoveryTrends: ({ dispatch }) => dispatch(openInTab('Recover', 'RecoveryTrends')),
} satisfies Record<string, (navigation: ProgressNavigation) => void>;

export type Way = keyof typeof WAYS;

export const useWays = () => {
  const navigation = useProgressNavigation();
  return (way: Way) => WAYS[way](navigation);
};
