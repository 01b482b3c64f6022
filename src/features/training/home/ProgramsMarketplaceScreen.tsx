import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { TrainRoutes } from '../../../navigation/tabRoutes';
import { TrainScreen } from './TrainScreen';

type Props = NativeStackScreenProps<TrainRoutes, 'ProgramsMarketplace'>;

/** The same page, opened to look for a programme. */
export const ProgramsMarketplaceScreen = ({ navigation }: Props) => (
  <TrainScreen navigation={navigation} initialTab="programs" />
);
