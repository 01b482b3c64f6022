import type { PrintHtml } from './print';

/** A page can make no file: it opens the browser's print window, from a frame that nobody sees and no script runs in. */
export const printHtml: PrintHtml = (html) =>
  new Promise((resolve, reject) => {
    const frame = document.createElement('iframe');
    frame.sandbox.add('allow-same-origin', 'allow-modals');
    frame.ariaHidden = 'true';
    // Without a size or a place, browsers print an empty page.
    Object.assign(frame.style, {
      position: 'fixed',
      right: '0',
      bottom: '0',
      width: '0',
      height: '0',
      border: '0',
    });
    frame.srcdoc = html;
    frame.onerror = reject;
    frame.onload = () => {
      const page = frame.contentWindow!;
      page.addEventListener('afterprint', () => frame.remove());
      try {
        page.print();
        resolve(null);
      } catch (failure) {
        frame.remove();
        reject(failure);
      }
    };
    document.body.append(frame);
  });
