import { useState } from 'react';
import { Spinner } from '@/components/loaders/Spinner';
import type { WebPageProps } from './WebPage';
import { isHttpUrl } from './webNavigation';

/**
 * Only checks the first URL with `allowsNavigation`, because browsers don't report where a frame navigates. The
 * sandbox lets the page run scripts, but not replace the app itself.
 */
export function WebPage({ address, allowsNavigation }: WebPageProps) {
  const [loaded, setLoaded] = useState(false);
  if (!isHttpUrl(address) || allowsNavigation?.(address) === false) return null;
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
