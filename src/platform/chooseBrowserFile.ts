type Options = {
  /** As the `accept` of a file field. */
  accept?: string;
  /** A phone's browser then opens the camera; others have nothing but their window for files. */
  fromCamera?: boolean;
};

/** Opens the browser's own window for files; null without a choice. */
export const chooseBrowserFile = ({ accept = '', fromCamera = false }: Options = {}) =>
  new Promise<File | null>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.hidden = true;
    if (fromCamera) input.setAttribute('capture', 'environment');
    const answer = () => {
      input.remove();
      resolve(input.files?.[0] ?? null);
    };
    input.onchange = answer;
    input.oncancel = answer;
    // Safari forgets a field that is in no page while its window is open, and with it what the member chooses.
    document.body.append(input);
    input.click();
  });
