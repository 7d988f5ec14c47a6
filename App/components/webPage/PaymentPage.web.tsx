import { useEffect, useEffectEvent, useRef } from 'react';
import type { PaymentPageProps } from './PaymentPage';
import { isWebAddress } from './pageRules';

/** A browser lets nobody read a frame: the page itself must send its markup. */
export function PaymentPage({ address, onPage }: PaymentPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') onPage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
  if (!isWebAddress(address)) return null;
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
