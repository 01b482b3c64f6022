import { type ParamListBase, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { EmptyState } from '../../ui/screen/EmptyState';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';

const words = (routeName: string) =>
  routeName
    .replace(/([a-z])([A-Z])/g, (_, end, start) => `${end} ${start.toLowerCase()}`)
    .replace(/^Ai /, 'AI ');

/**
 * Stands in for every screen of the `notBuiltYet` list. Its sentences are in English only and not in the
 * catalogues, because they go with the last entry of that list.
 */
export const NotBuiltYetScreen = () => {
  const navigation = useNavigation();
  const { name } = useRoute<RouteProp<ParamListBase>>();
  return (
    <ScreenContainer title={words(name)} onBack={navigation.canGoBack() ? navigation.goBack : undefined}>
      <EmptyState title="This page isn't built yet" subtitle="It comes with one of the next versions." />
    </ScreenContainer>
  );
};
