import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { PartKey } from '../measurementParts';

/** A phone can't open a window while another one is still on its way out. */
const SHEET_LEAVES_MS = 350;

/** Which of the page's two sheets is open: never both, and none over another page. */
export const useMeasureSheets = () => {
  const navigation = useNavigation();
  const [part, setPart] = useState<PartKey | null>(null);
  const [howTo, setHowTo] = useState<{ focus: PartKey | null } | null>(null);
  const coming = useRef<ReturnType<typeof setTimeout>>(undefined);
  const callOff = useCallback(() => clearTimeout(coming.current), []);
  useEffect(() => navigation.addListener('blur', callOff), [navigation, callOff]);
  useEffect(() => callOff, [callOff]);

  return {
    part,
    openPart: (next: PartKey) => {
      callOff();
      setPart(next);
    },
    closePart: () => setPart(null),
    howTo,
    showHowTo: (focus: PartKey | null) => {
      callOff();
      if (part === null) return setHowTo({ focus });
      setPart(null);
      coming.current = setTimeout(() => setHowTo({ focus }), SHEET_LEAVES_MS);
    },
    closeHowTo: () => setHowTo(null),
  };
};
