import { createContext, type ReactNode, useCallback, useContext, useMemo, useRef, useState } from 'react';
import { Toast, type ToastItem, type ToastTone } from './Toast';

type ToastContextValue = {
  show: (message: string, tone?: ToastTone) => void;
  /** How high the footer is that toasts stand above; null where it is the tab bar. */
  standAbove: (footerHeight: number | null) => void;
};

const ToastContext = createContext<ToastContextValue>({ show: () => {}, standAbove: () => {} });

/** Shows one short message at a time; a new one takes the place of the last. */
export const useToast = () => useContext(ToastContext);

export const ToastProvider = ({ children }: { children: ReactNode }) => {
  const [toast, setToast] = useState<ToastItem | null>(null);
  const [footerHeight, standAbove] = useState<number | null>(null);
  const lastId = useRef(0);

  const context = useMemo<ToastContextValue>(
    () => ({
      show: (message, tone = 'info') => {
        lastId.current += 1;
        setToast({ id: lastId.current, message, tone });
      },
      standAbove,
    }),
    [],
  );
  // The end of a replaced toast's fade may be reported late and must leave its successor alone.
  const clear = useCallback((id: number) => setToast((current) => (current?.id === id ? null : current)), []);

  return (
    <ToastContext.Provider value={context}>
      {children}
      {toast ? <Toast key={toast.id} toast={toast} footerHeight={footerHeight} onDone={clear} /> : null}
    </ToastContext.Provider>
  );
};
