import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { holdScreen } from './heldScreens';

/** Keeps a screen open for as long as closing it would lose what the member is doing there. */
export const useHeldScreen = (isHeld: boolean) => {
  const { key } = useRoute();
  useEffect(() => (isHeld ? holdScreen(key) : undefined), [isHeld, key]);
};
