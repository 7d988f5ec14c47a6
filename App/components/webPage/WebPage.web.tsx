import { useState } from 'react';
import { Spinner } from '@/components/loaders/Spinner';
import { isWebAddress } from './pageRules';
import type { WebPageProps } from './WebPage';

/** A browser does not tell where a frame goes, so the page may run scripts but not navigate the app. */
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
