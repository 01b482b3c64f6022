import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { keepOpen } from './keptOpen';

/** Keeps a screen open for as long as closing it would lose what the member is doing there. */
export const useKeepScreenOpen = (isNeeded: boolean) => {
  const { key } = useRoute();
  const navigation = useNavigation();
  useEffect(() => {
    if (!isNeeded) return;
    // A page of a section, such as Progress, would go with the section, which is in front by then.
    const around = navigation.getParent()?.getState();
    const section = around?.type === 'stack' ? around.routes[around.index] : undefined;
    return section ? keepOpen(key, section.key) : keepOpen(key);
  }, [isNeeded, key, navigation]);
};
