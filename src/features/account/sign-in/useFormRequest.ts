import { type RefObject, useRef, useState } from 'react';

type FormRequest = {
  /** Whether everything the request needs has been entered. */
  ready: boolean;
  send: () => Promise<void>;
  /** The text for the member when the request has failed. */
  explain: (failure: unknown) => string;
};

/** The request of a form: one at a time, by button or by the Enter key. */
export const useFormRequest = ({ ready, send, explain }: FormRequest) => {
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState<string | null>(null);
  // A busy phone hands over two taps before anything is drawn, and a code or a new address is good for one request.
  const isSending = useRef(false);

  const submit = async () => {
    if (!ready || isSending.current) return;
    isSending.current = true;
    setError(null);
    setLoading(true);
    try {
      await send();
    } catch (failure) {
      setError(explain(failure));
    } finally {
      isSending.current = false;
      setLoading(false);
    }
  };

  /** Enter sends a complete form from any of its fields and otherwise leads on to the next one. */
  const enterKey = (next?: RefObject<{ focus: () => void } | null>) => ({
    returnKeyType: ready || !next ? ('go' as const) : ('next' as const),
    // A phone's keyboard goes when the form is sent, so that an error can be seen. In a browser, which knows
    // only the second property, the cursor stays.
    submitBehavior: ready || !next ? ('blurAndSubmit' as const) : ('submit' as const),
    blurOnSubmit: false,
    onSubmitEditing: () => {
      if (ready) submit();
      else next?.current?.focus();
    },
  });

  return { submit, loading, error, enterKey };
};
