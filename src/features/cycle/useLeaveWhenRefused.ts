import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** An address can be opened by anybody; the diary's pages are for members who can have one. */
export const useLeaveWhenRefused = (refused: boolean) => {
  const navigation = useNavigation();
  useEffect(() => {
    if (refused && navigation.canGoBack()) navigation.goBack();
  }, [refused, navigation]);
};
