import { type RefObject, useRef, useState } from 'react';
import { Platform } from 'react-native';

type FormRequest = {
  /** Whether everything the request needs has been entered. */
  ready: boolean;
  send: () => Promise<unknown>;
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

  /**
   * Enter leads on to the next field and sends the form from the last one; in a browser from any, once the form is complete.
   * A phone's keyboard draws that key when a field is entered, and would still say "Next" by then.
   */
  const enterKey = (next?: RefObject<{ focus: () => void } | null>) => {
    const sends = !next || (Platform.OS === 'web' && ready);
    return {
      returnKeyType: sends ? ('go' as const) : ('next' as const),
      // A phone's keyboard goes when the form is sent, so that an error can be seen. In a browser, which knows
      // only the second property, the cursor stays.
      submitBehavior: sends ? ('blurAndSubmit' as const) : ('submit' as const),
      blurOnSubmit: false,
      onSubmitEditing: () => {
        if (sends) submit();
        else next.current?.focus();
      },
    };
  };

  return { submit, loading, error, enterKey };
};
