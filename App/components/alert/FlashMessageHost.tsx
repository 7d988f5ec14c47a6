import { useEffect, useState } from 'react';
import { type FlashMessage, registerFlashMessageHost } from '@/utils/flash';
import { FlashMessageBar } from './FlashMessageBar';

const VISIBLE_MS = 4000;

type VisibleMessage = { id: number; flash: FlashMessage };

function getNextId(previous: VisibleMessage | undefined, { message }: FlashMessage) {
  return previous?.flash.message === message ? previous.id : (previous?.id ?? 0) + 1;
}

/**
 * Shows the latest flash message. A message with the same text as the visible one doesn't restart the animation, for
 * example when several requests fail offline.
 */
export function FlashMessageHost() {
  const [visibleMessage, setVisibleMessage] = useState<VisibleMessage>();

  useEffect(
    () =>
      registerFlashMessageHost((flash) => setVisibleMessage((previous) => ({ id: getNextId(previous, flash), flash }))),
    [],
  );
  useEffect(() => {
    if (!visibleMessage) return;
    const timer = setTimeout(() => setVisibleMessage(undefined), VISIBLE_MS);
    return () => {
      clearTimeout(timer);
      visibleMessage.flash.onHide?.();
    };
  }, [visibleMessage]);

  return visibleMessage ? (
    <FlashMessageBar key={visibleMessage.id} {...visibleMessage.flash} onPress={() => setVisibleMessage(undefined)} />
  ) : null;
}
