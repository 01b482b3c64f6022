import { useState } from 'react';

/**
 * What a sheet is about, also while it closes. Each opening has a number of its own: as the key of the sheet's
 * content it has every opening start afresh.
 */
export const useOpening = <About extends object>(about: About | null) => {
  const [opening, setOpening] = useState({ shown: about, key: 0 });
  if (about && about !== opening.shown) setOpening({ shown: about, key: opening.key + 1 });
  return opening;
};
