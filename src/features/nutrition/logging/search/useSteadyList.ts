import { useState } from 'react';

/**
 * A list that keeps its rows in their places once the member logs one of them. The server puts the food logged last on
 * top: a second tap on the same place would log its neighbour.
 */
export const useSteadyList = <Row>(list: readonly Row[] | undefined, isLogging: boolean) => {
  const [kept, setKept] = useState<readonly Row[]>();
  if (isLogging && !kept && list?.length) setKept(list);
  return kept ?? list;
};
