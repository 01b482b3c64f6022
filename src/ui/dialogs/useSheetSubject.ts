import { useState } from 'react';

/** What a sheet is about, also while it closes. */
export const useSheetSubject = <Subject>(subject: Subject | null) => {
  const [shown, setShown] = useState(subject);
  if (subject !== null && subject !== shown) setShown(subject);
  return subject ?? shown;
};
