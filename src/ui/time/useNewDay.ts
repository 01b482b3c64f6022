import { useFocusEffect } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { dropYesterdaysAnswers } from '../../api/yesterdaysAnswers';
import { useLocalDate } from './useLocalDate';

/** Today's date. When another day has begun, also under an open page, nothing of the old one stands as today's. */
export const useNewDay = () => {
  const cache = useQueryClient();
  const today = useLocalDate();
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new date is the reason to look again
    useCallback(() => dropYesterdaysAnswers(cache), [cache, today]),
  );
  return today;
};
