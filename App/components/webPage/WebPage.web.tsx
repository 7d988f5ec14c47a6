import { isWebAddress } from './pageRules';
import type { WebPageProps } from './WebPage';

/** A browser keeps a frame's moves to itself: the page may run its scripts, and cannot lead the app away. */
export function WebPage({ address, allows }: WebPageProps) {
  if (!isWebAddress(address) || allows?.(address) === false) return null;
  return (
    <iframe
      title={address}
      src={address}
      sandbox="allow-scripts allow-forms allow-same-origin allow-popups"
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
