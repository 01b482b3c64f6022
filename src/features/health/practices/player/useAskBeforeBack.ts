import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * The phone's back, or a thumb at the screen's edge, asks instead of leaving, however often it comes. Gives by what the page itself
 * leaves.
 */
export const useAskBeforeBack = (mustAsk: boolean, ask: () => void) => {
  const navigation = useNavigation();
  const isLeaving = useRef(false);
  const hold = useEffectEvent((event: { preventDefault(): void }) => {
    if (!mustAsk || isLeaving.current) return;
    event.preventDefault();
    ask();
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => hold(event)), [navigation]);
  return (leave: () => void) => {
    isLeaving.current = true;
    leave();
  };
};
