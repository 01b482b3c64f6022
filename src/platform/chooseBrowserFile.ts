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
    if (fromCamera) input.setAttribute('capture', 'environment');
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  });
