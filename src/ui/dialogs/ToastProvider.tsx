import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { isAppVisible, subscribeToAppVisibility } from '../../platform/appVisibility';
import { dialogSession } from '../../platform/dialogSession';
import { Toast, type ToastItem, type ToastTone } from './Toast';

type ToastContextValue = {
  show: (message: string, tone?: ToastTone) => void;
  /** How high the footer is that toasts stand above; null where it is the tab bar. */
  standAbove: (footerHeight: number | null) => void;
};

const ToastContext = createContext<ToastContextValue>({ show: () => {}, standAbove: () => {} });

type SheetToastContextValue = {
  toast: ReactNode;
  /** The id of the sheet in front. */
  front: string | undefined;
  /** Says that a sheet is open, until the answer is called. */
  open: (sheet: string) => () => void;
};

const SHOWN_MS = 3200;

const SheetToastContext = createContext<SheetToastContextValue>({
  toast: null,
  front: undefined,
  open: () => () => {},
});

/** Shows one short message at a time; a new one takes the place of the last. */
export const useToast = () => useContext(ToastContext);

export const ToastProvider = ({ children }: { children: ReactNode }) => {
  const [toast, setToast] = useState<ToastItem | null>(null);
  const [footerHeight, standAbove] = useState<number | null>(null);
  const lastId = useRef(0);

  // A page keeps what it was given: when its member has left, what it has still to say isn't the next one's to hear.
  const isStillThere = useSyncExternalStore(dialogSession.onEnd, dialogSession.current);
  const context = useMemo<ToastContextValue>(
    () => ({
      show: (message, tone = 'info') => {
        if (!isStillThere()) return;
        lastId.current += 1;
        setToast({ id: lastId.current, message, tone });
      },
      standAbove,
    }),
    [isStillThere],
  );
  // The end of a replaced toast's fade may be reported late and must leave its successor alone.
  const clear = useCallback((id: number) => setToast((current) => (current?.id === id ? null : current)), []);

  // Its time passes here: a toast is drawn anew in each sheet that opens over it, and again when that closes. Whoever sent
  // something and left for another app hears what became of it when they are back.
  const [leavingId, setLeavingId] = useState(0);
  const id = toast?.id;
  const isVisible = useSyncExternalStore(subscribeToAppVisibility, isAppVisible);
  useEffect(() => {
    if (!id || !isVisible) return;
    const timer = setTimeout(() => setLeavingId(id), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [id, isVisible]);

  useEffect(() => dialogSession.onEnd(() => setToast(null)), []);

  const [sheets, setSheets] = useState<readonly string[]>([]);
  const open = useCallback((sheet: string) => {
    setSheets((others) => [...others, sheet]);
    return () => setSheets((all) => all.filter((each) => each !== sheet));
  }, []);
  const front = sheets.at(-1);

  const shown = toast && (
    <Toast
      key={toast.id}
      toast={toast}
      isLeaving={toast.id === leavingId}
      footerHeight={front ? null : footerHeight}
      onDone={clear}
    />
  );
  return (
    <ToastContext.Provider value={context}>
      <SheetToastContext.Provider value={{ toast: shown, front, open }}>
        {children}
      </SheetToastContext.Provider>
      {!front && shown}
    </ToastContext.Provider>
  );
};

/** For an open sheet: it lies over all the rest, in a window of its own, and would hide why something failed. */
export const SheetToast = () => {
  const id = useId();
  const { toast, front, open } = useContext(SheetToastContext);
  useLayoutEffect(() => open(id), [open, id]);
  return front === id ? toast : null;
};
