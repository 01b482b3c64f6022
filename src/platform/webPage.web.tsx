import { useEffect, useRef } from 'react';
import type { WebPageComponent } from './webPage';

/** The server's own page for it: within ours, scripts of others wouldn't run, or could read the sign-in. */
const HOST = '/api/page-host';

export const WebPage: WebPageComponent = ({ html, title, onMessage }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(onMessage);
  useEffect(() => {
    latest.current = onMessage;
  });

  useEffect(() => {
    const listen = ({ source, data }: MessageEvent<unknown>) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') latest.current(data);
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  // The page counts as loaded once more when it has what it was handed.
  const handedOver = useRef(false);
  const handOver = () => {
    if (handedOver.current) return;
    handedOver.current = true;
    frame.current?.contentWindow?.postMessage(html, '*');
  };

  return (
    <iframe
      ref={frame}
      src={HOST}
      title={title}
      onLoad={handOver}
      style={{ flex: 1, width: '100%', border: 'none' }}
    />
  );
};
