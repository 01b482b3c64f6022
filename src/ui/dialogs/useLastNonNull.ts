import { useState } from 'react';

/** The value, or while it is null the one before: a sheet still shows what it was about while it closes. */
export const useLastNonNull = <Subject>(subject: Subject | null) => {
  const [shown, setShown] = useState(subject);
  if (subject !== null && subject !== shown) setShown(subject);
  return subject ?? shown;
};
