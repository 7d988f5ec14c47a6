import { useEffect, useState } from 'react';
import { type FlashMessage, registerFlashMessageHost } from '@/utils/flash';
import { FlashMessageBar } from './FlashMessageBar';

const VISIBLE_MS = 4000;

/** A new `id` restarts the animation. */
type VisibleMessage = { id: number; flash: FlashMessage };

/** Returns the message to show next. It keeps the ID of the visible message if the text is the same. */
function getNextMessage(previous: VisibleMessage | undefined, flash: FlashMessage): VisibleMessage {
  if (previous?.flash.message === flash.message) return { id: previous.id, flash };
  return { id: (previous?.id ?? 0) + 1, flash };
}

/**
 * Shows the latest flash message. A message with the same text as the visible one doesn't restart the animation, for
 * example when several requests fail offline.
 */
export function FlashMessageHost() {
  const [visibleMessage, setVisibleMessage] = useState<VisibleMessage>();

  useEffect(() => {
    const show = (flash: FlashMessage) => setVisibleMessage((previous) => getNextMessage(previous, flash));
    return registerFlashMessageHost(show);
  }, []);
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
