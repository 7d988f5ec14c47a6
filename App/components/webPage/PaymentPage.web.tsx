import { useEffect, useEffectEvent, useRef } from 'react';
import type { PaymentPageProps } from './PaymentPage';
import { isHttpUrl } from './webNavigation';

/** Browsers don't let the app read the content of a frame, so the payment page has to send its HTML as a message. */
export function PaymentPage({ address, onPageLoad }: PaymentPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const handleMessage = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onPageLoad(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => handleMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
  if (!isHttpUrl(address)) return null;
  return (
    <iframe
      ref={frame}
      title={address}
      src={address}
      sandbox="allow-scripts allow-forms allow-same-origin"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
