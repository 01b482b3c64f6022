import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** The phone's back, or a thumb at the screen's edge, brings up the question once; the next one leaves. */
export const useAskBeforeBack = (mustAsk: boolean, ask: () => void) => {
  const navigation = useNavigation();
  const hold = useEffectEvent((event: { preventDefault(): void }) => {
    if (!mustAsk) return;
    event.preventDefault();
    ask();
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => hold(event)), [navigation]);
};
