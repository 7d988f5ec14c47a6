import { useState } from 'react';
import { Spinner } from '@/components/loaders/Spinner';
import { isWebAddress } from './pageRules';
import type { WebPageProps } from './WebPage';

/** A browser keeps a frame's moves to itself: the page may run its scripts, and cannot lead the app away. */
export function WebPage({ address, allows }: WebPageProps) {
  const [loaded, setLoaded] = useState(false);
  if (!isWebAddress(address) || allows?.(address) === false) return null;
  return (
    <>
      {!loaded && <Spinner />}
      <iframe
        title={address}
        src={address}
        sandbox="allow-scripts allow-forms allow-same-origin allow-popups"
        onLoad={() => setLoaded(true)}
        style={{ flex: loaded ? 1 : 0, width: '100%', border: 0 }}
      />
    </>
  );
}
